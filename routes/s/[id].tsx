export { ShareLinkScreen as default } from "@/food/import/ShareLinkScreen";
