export { DeficitHistoryScreen as default } from "@/body/cut/DeficitHistoryScreen";
