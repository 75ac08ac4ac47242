export { VerifyScreen as default } from "@/settings/account/signIn/VerifyScreen";
