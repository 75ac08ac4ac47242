export { StatsScreen as default } from "@/body/stats/StatsScreen";
