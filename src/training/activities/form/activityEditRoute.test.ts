import { activityEditRoute } from "./activityEditRoute";

const run = { food_name: "Run & swim", kcal: 512.5, carbs_g: 0 };

test.each([
  ["intervals-i7", "/add-activity?id=intervals-i7&description=Run%20%26%20swim&kcal=512.5&carbs=0"],
  ["session-done:intervals:7", "/events?tab=sessions&editSession=intervals%3A7"],
  [
    "session-done:",
    "/add-activity?id=session-done%3A&description=Run%20%26%20swim&kcal=512.5&carbs=0",
  ],
])("%s is edited at %s", (id, route) => {
  expect(activityEditRoute({ id, ...run })).toBe(route);
});
