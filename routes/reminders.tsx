export { RemindersScreen as default } from "@/notifications/screens/RemindersScreen";
