export { AuthScreen as default } from "@/settings/account/signIn/AuthScreen";
