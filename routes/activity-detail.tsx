export { ActivityDetailScreen as default } from "@/training/activities/ActivityDetailScreen";
