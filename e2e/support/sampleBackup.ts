const MINUTE = "2026-03-27T11:00:00.000Z";
const DAYS = ["2026-03-24", "2026-03-25", "2026-03-26", "2026-03-27"];

/** A user's data around 27 March 2026, as they stand in a backup file: something for every screen. */
export const sampleBackup = {
  version: 4,
  exportedAt: MINUTE,
  profile: {
    weight_kg: 78.2,
    height_cm: 180,
    age: 35,
    sex: "male",
    activity_level: "moderate",
    training_background: "moderate",
    deficit_kcal: 300,
    auto_buffer_kcal: 100,
  },
  note: { body: "Buy oats" },
  deficit_phases: [
    phase("earlier", "2026-01-05", "2026-02-02"),
    phase("running", "2026-03-09", null),
  ],
  meal_tags: [
    { id: "breakfast", name: "Breakfast", color: "amber", sort_order: 0 },
    { id: "lunch", name: "Lunch", color: "green", sort_order: 1 },
  ],
  entries: [
    ...DAYS.flatMap((date) => [
      food({ id: `oats-${date}`, date, food_name: "Oats", kcal: 370, tag_id: "breakfast" }),
      food({ id: `stew-${date}`, date, food_name: "Stew", kcal: 640, dish_id: "stew" }),
    ]),
    {
      id: "run",
      date: "2026-03-27",
      food_name: "Morning run",
      entry_type: "activity",
      quantity: 0,
      kcal: 520,
      carbs_g: 80,
      activity_json: JSON.stringify({
        sport: "run",
        movingTimeS: 3000,
        distanceM: 9400,
        avgHr: 148,
      }),
    },
  ],
  daily_targets: [
    {
      id: "target-2026-03-26",
      date: "2026-03-26",
      kcal_target: 2100,
      protein_g: 0,
      fat_g: 0,
      carbs_g: 0,
    },
  ],
  weight_entries: DAYS.map((date, day) => ({
    id: `weight-${day}`,
    date,
    weight_kg: 78.8 - day / 5,
    muscle_pct: 42,
    fat_pct: 17.5,
    created_at: MINUTE,
  })),
  basket_items: [
    { id: "tried", basket_type: "simulation", food_name: "Pancakes", quantity: 200, kcal: 450 },
  ],
  entries_archive: [
    {
      date: "2025-12-01",
      kcal: 2150,
      fat: 70,
      carbs: 250,
      protein: 120,
      fiber: 30,
      entry_count: 6,
    },
  ],
  dishes: [{ id: "stew", name: "Stew", created_at: MINUTE, default_tag_id: "lunch" }],
  dish_ingredients: [ingredient(0, "Lentils", 150, 350), ingredient(1, "Leek", 200, 61)],
  drafts: [],
  food_library: [
    {
      id: "bread",
      name: "Rye bread",
      kcal_per_100: 220,
      protein_per_100: 8,
      carbs_per_100: 42,
      source: "user",
      barcode: "5901234123457",
      created_at: MINUTE,
    },
  ],
  events: [
    {
      id: "race",
      name: "City marathon",
      date: "2026-04-19",
      priority: "A",
      sport: "Run",
      distance_m: 42195,
    },
    session("intervals", "Intervals", "2026-03-27"),
    session("long-run", "Long run", "2026-03-29"),
  ],
  training_plans: [
    plan("spring", { target_kind: "event", target_event_id: "race", event_date: "2026-04-19" }),
    plan("autumn", { target_text: "Run for an hour", status: "ended", ended_at: MINUTE }),
  ],
  training_plan_weeks: [week(1, "2026-03-16"), week(2, "2026-03-23")],
  reminders: [{ id: "drink", label: "Drink water", hour: 14, minute: 30, enabled: 1 }],
};

function food(entry: {
  id: string;
  date: string;
  food_name: string;
  kcal: number;
  tag_id?: string;
  dish_id?: string;
}) {
  const macros = { protein_g: 20, fat_g: 10, carbs_g: 50, fiber_g: 6 };
  return { ...entry, ...macros, quantity: 100, logged_at: `${entry.date}T07:10:00.000Z` };
}

function phase(cut_id: string, start_date: string, end_date: string | null) {
  return { id: cut_id, cut_id, kind: "deficit", start_date, end_date, kcal: 300 };
}

function ingredient(sort_order: number, food_name: string, weight: number, kcal_per_100: number) {
  const id = `stew-ing-${sort_order}`;
  return { id, dish_id: "stew", sort_order, food_name, weight, kcal_per_100, carbs_per_100: 14 };
}

function session(id: string, name: string, date: string) {
  const event_json = JSON.stringify({
    description: "- 50m z2 hr\n\nEST_KCAL: 500\nEST_CARB_PCT: 60",
  });
  return { id, name, date, event_json, kind: "session", sport: "Run", is_race: 0 };
}

function plan(id: string, target: object) {
  const start = { level: "intermediate", hours_per_week: 5, start_date: "2026-03-16" };
  return { id, target_kind: "text", total_weeks: 5, current_week: 2, ...start, ...target };
}

function week(week_index: number, week_start: string) {
  const id = `week-${week_index}`;
  const run = { sport: "run", duration_min: 50, intensity: "easy", name: "Easy run" };
  const sessions = [{ ...run, date: week_start, description: "- run 50m z2 hr", externalId: id }];
  const sessions_json = JSON.stringify({ version: 1, week_summary: "Take it easy", sessions });
  return { id, plan_id: "spring", week_index, phase: "build", week_start, sessions_json };
}
