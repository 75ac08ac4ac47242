export { HistoryScreen as default } from "@/food/history/HistoryScreen";
