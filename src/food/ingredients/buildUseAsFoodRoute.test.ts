import { buildUseAsFoodRoute } from "./buildUseAsFoodRoute";

test("names keep their special characters in the route to the food editor", () => {
  const ham = {
    food_name: "Ham & eggs",
    kcal_per_100: 200,
    protein_per_100: 12,
    fat_per_100: 10,
    carbs_per_100: 0,
    fiber_per_100: 0,
  };
  expect(buildUseAsFoodRoute(ham, "50")).toBe(
    "/add-entry?food=Ham%20%26%20eggs&weight=50&kcal=200&protein=12&fat=10&carbs=0&fiber=0" +
      "&mode=per100&pieces=1&locked=1",
  );
});
