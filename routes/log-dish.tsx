export { LogDishScreen as default } from "@/food/dishes/LogDishScreen";
