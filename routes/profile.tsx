export { ProfileScreen as default } from "@/body/profile/ProfileScreen";
