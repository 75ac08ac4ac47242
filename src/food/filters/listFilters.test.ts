import { NO_TAG_ID } from "@/values/noTagId";
import { groupIngredientNames, matchesQuery, matchesTagFilter } from "./listFilters";

test.each<[string, string[] | undefined, string, boolean]>([
  ["Owsianka", undefined, "  OWS ", true],
  ["Owsianka", undefined, "   ", true],
  ["Dish", ["Rice"], "ric", true],
  ["Żurek", [], "żur", true],
  ["Żurek", [], "zur", false],
  ["Rice with chicken", [], "chicken rice", false],
])("%s with %j is searched for %j: %s", (name, extraNames, query, found) => {
  expect(matchesQuery(name, extraNames, query)).toBe(found);
});

test.each<[string | null, string[], boolean]>([
  ["live", [], true],
  ["live", ["live"], true],
  ["live", [NO_TAG_ID], false],
  ["deleted", [NO_TAG_ID], true],
  ["deleted", ["live", "deleted"], false],
  [null, [NO_TAG_ID], true],
  [null, ["live"], false],
])("tag %j passes the filter %j: %s", (tagId, selectedIds, passes) => {
  expect(matchesTagFilter(tagId, selectedIds, new Map([["live", {}]]))).toBe(passes);
});

test("ingredient names are grouped by dish", () => {
  const rows = [
    { dish_id: "a", food_name: "Rice" },
    { dish_id: "b", food_name: "Egg" },
    { dish_id: "a", food_name: "Milk" },
  ];
  expect([...groupIngredientNames(rows)]).toEqual([
    ["a", ["Rice", "Milk"]],
    ["b", ["Egg"]],
  ]);
});
