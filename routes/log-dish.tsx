export { LogDishScreen as default } from "@/food/logDish/LogDishScreen";
