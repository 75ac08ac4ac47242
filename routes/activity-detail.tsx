export { ActivityDetailScreen as default } from "@/training/activities/detail/ActivityDetailScreen";
