import { isProfileComplete } from "./openWelcomeIfNeeded";

test.each([
  [null, false],
  [{ weight_kg: 70, height_cm: 175, age: 30 }, true],
  [{ weight_kg: "70", height_cm: 175, age: 30 }, true],
  [{ weight_kg: " ", height_cm: 175, age: 30 }, false],
  [{ weight_kg: 70, height_cm: null, age: 30 }, false],
  [{ weight_kg: 70, height_cm: 175 }, false],
  [{ weight_kg: 70, height_cm: 175, age: -1 }, false],
])("whether %j has the body data is %s", (profile, isComplete) => {
  expect(isProfileComplete(profile)).toBe(isComplete);
});
