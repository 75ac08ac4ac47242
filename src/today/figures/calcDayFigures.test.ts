import type { DeficitPhase } from "@/diet/cut/deficitForDate";
import { sumMacros } from "@/diet/day/sumMacros";
import { calcEffectiveTarget } from "@/diet/targets/calcEffectiveTarget";
import { defaultProfile } from "@/records/defaultProfile";
import type { Profile } from "@/records/profile";
import { calcDayFigures } from "./calcDayFigures";
import type { ShownDay } from "./useShownDay";
import type { SimulationTotals } from "./useSimulationTotals";

const date = "2026-06-06";
const phases: DeficitPhase[] = [
  {
    id: "1",
    cut_id: "cut",
    kind: "deficit",
    reason: null,
    start_date: "2026-06-01",
    end_date: null,
    kcal: 300,
  },
];
const noPreview: SimulationTotals = {
  previewGated: false,
  hasPreview: false,
  kcal: 0,
  fat: 0,
  carbs: 0,
  protein: 0,
  fiber: 0,
};

interface Case {
  eaten?: number[];
  burned?: number;
  /** The day's own target. */
  target?: number | null;
  preview?: Partial<SimulationTotals>;
  profile?: Partial<Profile>;
  day?: Partial<ShownDay>;
  phases?: DeficitPhase[];
}

function figuresOf({ eaten = [], burned = 0, target = 2000, preview, ...rest }: Case) {
  const entry = (kcal: number, entry_type: "food" | "activity") =>
    ({
      kcal,
      entry_type,
      source: "manual",
      fat_g: 1,
      carbs_g: 0,
      protein_g: 0,
      fiber_g: 0,
    }) as const;
  const day = {
    date,
    archive: null,
    sessions: [],
    target: target === null ? null : { kcal_target: target, protein_g: null, carbs_g: null },
    entries: [
      ...eaten.map((kcal) => entry(kcal, "food")),
      ...(burned ? [entry(burned, "activity")] : []),
    ],
    ...rest.day,
  } as ShownDay;
  const profile = { ...defaultProfile, deficit_kcal: 300, ...rest.profile };
  const shared = { profile, phases: rest.phases ?? [] };
  const { entries, sessions, target: override } = day;
  return calcDayFigures({
    ...shared,
    day,
    target: calcEffectiveTarget({
      ...{ ...shared, date, today: date, entries, sessions, override },
      countPlannedKcal: false,
    }),
    preview: { ...noPreview, ...preview },
  });
}

const ill = {
  recovery_mode_active: true,
  recovery_start_date: date,
  recovery_reason: "illness",
} as const;
// Its carbohydrate is 200.5, as a sum of foods.
const archive = { kcal: 1900, fat: 60, carbs: 200.49999999999997, protein: 90, fiber: 20 };

test.each<[string, Case, Partial<ReturnType<typeof figuresOf>>]>([
  [
    "rounds what was eaten as a whole",
    { eaten: [500.4, 499.4] },
    { consumedKcal: 1000, consumedPct: 50, simPct: 0, remaining: 1000, net: 1000 },
  ],
  [
    "counts a preview apart from what was eaten",
    { eaten: [1000], preview: { previewGated: true, hasPreview: true, kcal: 300 } },
    { consumedKcal: 1300, consumedPct: 50, simPct: 15, remaining: 700 },
  ],
  [
    "fills the bar with anything eaten where there is no target",
    { eaten: [40], target: null },
    { consumedPct: 100, remaining: null },
  ],
  ["leaves it empty when nothing was", { target: null }, { consumedPct: 0, isNothingLogged: true }],
  ["takes a target of 0 for none", { eaten: [40], target: 0 }, { consumedPct: 100, simPct: 0 }],
  [
    "takes an old day's food from its sums",
    { burned: 300, day: { archive } as Partial<ShownDay> },
    {
      consumedKcal: 1900,
      net: 1600,
      isNothingLogged: false,
      macros: expect.objectContaining({
        before: { fat: 60, carbs: 200.5, protein: 90, fiber: 20 },
      }),
    },
  ],
  [
    "has no hard race day at the threshold itself",
    { burned: 5000 },
    { raceLevel: "soft", isHardRaceDay: false },
  ],
  [
    "knows no other mode and no cut on a hard race day",
    { burned: 5001, profile: ill, phases },
    {
      isHardRaceDay: true,
      activeCut: false,
      modeInput: { ultra: true, planned: false, simulation: false, reason: null },
    },
  ],
  ["shows a running cut", { phases }, { activeCut: true, deficitKcal: 300 }],
  [
    "pauses it in an illness that came before the cut has followed",
    { phases, profile: ill },
    { activeCut: false, modeInput: expect.objectContaining({ reason: "illness" }) },
  ],
])("%s", (_, inputs, expected) => {
  expect(figuresOf(inputs)).toMatchObject(expected);
});

test("a food changes the day's energy alike before and after it is logged", () => {
  const { kcal } = sumMacros([{ kcal: 584.64, fat_g: 0, carbs_g: 0, protein_g: 0, fiber_g: 0 }]);
  expect([
    figuresOf({ eaten: [100.6], preview: { kcal } }).consumedKcal,
    figuresOf({ eaten: [100.6, 584.6] }).consumedKcal,
  ]).toEqual([685, 685]);
  // 459.5, which a plain sum of them falls short of.
  expect(figuresOf({ eaten: [101.9, 258.4, 99.2] }).consumedKcal).toBe(460);
});

test("a diet break is the day's reason, though no window of the profile asks for it", () => {
  const pause = { ...phases[0], kind: "maintenance", reason: "diet_break", kcal: null };
  expect(figuresOf({ phases: [pause as DeficitPhase] }).modeInput.reason).toBe("diet_break");
});
