import type { MappedFood } from "@/food/scanner/mappedFood";
import { diffOffRefresh, type RefreshedFields } from "./diffOffRefresh";

const form: RefreshedFields = {
  food: "Rolled  oats ",
  kcal: "52,0",
  protein: "12.34",
  fat: "7",
  carbs: "58",
  fiber: "",
};
const product: MappedFood = {
  name: "Rolled oats",
  kcal: 52,
  protein: 12.3,
  fat: 7,
  carbs: 58,
  fiber: 0,
};

test.each<[string, Partial<RefreshedFields>, Partial<MappedFood>, string[]]>([
  ["the same product", {}, {}, []],
  ["a product without a name", {}, { name: " " }, []],
  ["another name", {}, { name: "Oats" }, ["food: Rolled  oats → Oats"]],
  ["a value that rounds to another", { protein: "12.36" }, {}, ["protein: 12.36 → 12.3"]],
  ["a value that was empty", {}, { fiber: 3.2 }, ["fiber:  → 3.2"]],
])("%s", (_, current, food, changes) => {
  expect(
    diffOffRefresh({ ...form, ...current }, { ...product, ...food }).map(
      ({ field, before, after }) => `${field}: ${before} → ${after}`,
    ),
  ).toEqual(changes);
});
