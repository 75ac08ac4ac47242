export { FoodLibraryScreen as default } from "@/food/library/FoodLibraryScreen";
