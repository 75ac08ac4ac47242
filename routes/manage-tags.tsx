export { ManageTagsScreen as default } from "@/food/tags/ManageTagsScreen";
