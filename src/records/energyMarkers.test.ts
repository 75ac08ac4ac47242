import { parseEstFromDescription, withEnergyMarkers } from "./energyMarkers";

test("a description carries one estimate, however often it is written", () => {
  const marked = withEnergyMarkers("Easy run", { kcal: 540, carbPct: 62 });
  expect(marked).toBe("Easy run\n\nEST_KCAL: 540\nEST_CARB_PCT: 62");
  expect(withEnergyMarkers(marked, { kcal: 540, carbPct: 62 })).toBe(marked);
  const assumed = withEnergyMarkers(marked, { kcal: 600, carbPct: 100, carbAssumed: true });
  expect(assumed).toBe("Easy run\n\nEST_KCAL: 600\nEST_CARB_PCT: 100\nEST_CARB_NOTE: assumed");
  expect(withEnergyMarkers(assumed, { kcal: 540, carbPct: 62 })).toBe(marked);
  expect(withEnergyMarkers(marked, null)).toBe(marked);
});

test("only the marker lines and the blank lines before them are replaced", () => {
  const text = "Warm up\n\n- 10m easy\n\n\n  EST_KCAL: 1\n\nNote on EST_KCAL: keep\n";
  expect(withEnergyMarkers(text, { kcal: 10, carbPct: 5 })).toBe(
    "Warm up\n\n- 10m easy\n\n\nNote on EST_KCAL: keep\n\nEST_KCAL: 10\nEST_CARB_PCT: 5",
  );
});

test.each([
  [null, null, null, false],
  ["Easy run", null, null, false],
  ["Run\n\nEST_KCAL: 540\nEST_CARB_PCT: 62.5\nEST_CARB_NOTE: assumed", 540, 62.5, true],
  ["Run EST_KCAL:-5, EST_CARB_PCT: high", -5, null, false],
  ["est_kcal: 540", null, null, false],
])("the estimate in %j", (text, kcal, carbPct, carbAssumed) => {
  expect(parseEstFromDescription(text)).toEqual({ kcal, carbPct, carbAssumed });
});
