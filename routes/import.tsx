export { ImportScreen as default } from "@/food/import/ImportScreen";
