export { AddPlaceholderScreen as default } from "@/shell/AddPlaceholderScreen";
