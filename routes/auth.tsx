export { AuthScreen as default } from "@/settings/account/AuthScreen";
