export { VerifyScreen as default } from "@/settings/account/VerifyScreen";
