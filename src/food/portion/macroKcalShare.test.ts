import { getPalettes } from "@/ui/theme/palette";
import { computeDominantMacro, computeMacroKcalShare } from "./macroKcalShare";

test.each([
  ["fat before as much from carbs", [10, 22.5, 0, 0], "fat 50%"],
  ["protein beside some fibre", [0, 5, 10, 10], "protein 50%"],
  ["none in fibre alone", [0, 0, 0, 10], undefined],
  ["none in water", [0, 0, 0, 0], undefined],
])("most energy comes from %s", (_, [fat, carbs, protein, fiber], name) => {
  const share = computeMacroKcalShare(fat, carbs, protein, fiber);
  const dominant = computeDominantMacro(share, getPalettes(null).light);
  expect(dominant ? `${dominant.name} ${dominant.pct}%` : undefined).toBe(name);
});
