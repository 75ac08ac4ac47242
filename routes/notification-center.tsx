export { NotificationCenterScreen as default } from "@/reminders/center/NotificationCenterScreen";
