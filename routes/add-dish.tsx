export { AddDishModal as default } from "@/food/editors/dish/AddDishModal";
