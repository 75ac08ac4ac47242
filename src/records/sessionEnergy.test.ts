import {
  type ActivityEnergySample,
  estimateSessionEnergy,
  isAssumedCarbs,
  type PlannedEffort,
} from "./sessionEnergy";

const run = (minutes: number, fields: Partial<ActivityEnergySample> = {}) => ({
  sport: "run",
  movingTimeS: minutes * 60,
  kcal: minutes * 10,
  carbsG: minutes * 1.25,
  carbsAssumed: false,
  ...fields,
});

const easyRun = (durationMin: number): PlannedEffort => ({
  sport: "run",
  intensity: "easy",
  durationMin,
});

test("three similar activities are needed", () => {
  const three = [run(60), run(50), run(70)];
  expect(estimateSessionEnergy(easyRun(60), three)).toEqual({ kcal: 600, carbPct: 50 });
  expect(estimateSessionEnergy(easyRun(0), three)).toBeNull();
  const others = [run(60, { sport: "ride" }), run(60, { kcal: 0 }), run(0, { kcal: 500 })];
  expect(estimateSessionEnergy(easyRun(60), [...three.slice(1), ...others])).toBeNull();
});

test("similar is what lasts from 0.625 to 1.6 times as long", () => {
  expect(estimateSessionEnergy(easyRun(160), Array(3).fill(run(100)))?.kcal).toBe(1600);
  expect(estimateSessionEnergy(easyRun(100), Array(3).fill(run(160)))?.kcal).toBe(1000);
  expect(estimateSessionEnergy(easyRun(100), Array(3).fill(run(161)))).toBeNull();
});

test("activities of the same intensity count more", () => {
  const samples = [
    // Their weights for an easy run; the figures are large so that a slight change shows.
    run(60, { intensityPct: 65, kcal: 5000 }), // 1
    run(60, { intensityPct: 80, kcal: 6000 }), // 0.5
    run(60, { intensityPct: 95, kcal: 9000 }), // 0.2
    run(60, { kcal: 2000 }), // always 0.5
  ];
  const estimates = (["easy", "moderate", "hard", "race"] as const).map(
    (intensity) => estimateSessionEnergy({ ...easyRun(60), intensity }, samples)?.kcal,
  );
  expect(estimates).toEqual([4910, 5600, 6140, 6360]);
});

test("the twelve closest are taken, in their order where none is closer", () => {
  const unknown = [...Array(12).fill(run(60, { kcal: 455 })), run(60, { kcal: 5000 })];
  expect(estimateSessionEnergy(easyRun(60), unknown)?.kcal).toBe(460);
  const known = Array(12).fill(run(60, { intensityPct: 70, kcal: 700 }));
  expect(estimateSessionEnergy(easyRun(60), [...unknown, ...known])?.kcal).toBe(700);
  const longer = Array(12).fill(run(90, { intensityPct: 70, kcal: 1800 }));
  expect(estimateSessionEnergy(easyRun(60), [...longer, ...known])?.kcal).toBe(700);
});

test("carbohydrate is at most all of the energy, and assumed when most of it is", () => {
  const assumed = run(60, { carbsG: 150, carbsAssumed: true });
  expect(estimateSessionEnergy(easyRun(60), Array(3).fill(run(60, { carbsG: 400 })))).toEqual({
    kcal: 600,
    carbPct: 100,
  });
  expect(estimateSessionEnergy(easyRun(60), [run(60), run(60), assumed, assumed])).toEqual({
    kcal: 600,
    carbPct: 75,
  });
  expect(estimateSessionEnergy(easyRun(60), [run(60), assumed, assumed])).toEqual({
    kcal: 600,
    carbPct: 83,
    carbAssumed: true,
  });
  expect([150, 150.1, 149.8].map((grams) => isAssumedCarbs(600, grams))).toEqual([
    true,
    true,
    false,
  ]);
});
