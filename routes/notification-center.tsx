export { NotificationCenterScreen as default } from "@/notifications/screens/NotificationCenterScreen";
