export { DishesScreen as default } from "@/food/dishes/DishesScreen";
