export { AddPlaceholderScreen as default } from "@/shell/tabs/AddPlaceholderScreen";
