import { parsePlanSports, serializePlanSports } from "./planSportsJson";

test("a plan always has sports, in their order", () => {
  const all = ["run", "bike", "swim", "weights"];
  expect(serializePlanSports(["swim", "yoga", "run", "swim"])).toBe('["run","swim"]');
  expect(serializePlanSports([])).toBe(JSON.stringify(all));
  expect(parsePlanSports('["swim","run"]')).toEqual(["run", "swim"]);
  for (const text of [null, "", "[]", '{"run":1}', '["yoga"]', "["]) {
    expect(parsePlanSports(text)).toEqual(all);
  }
});
