import { act, fireEvent, screen } from "@testing-library/react-native";
import "@/i18n/i18n";
import { getProfile } from "@/db/tables/profile";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { useProfileStore } from "@/diet/profile/useProfileStore";
import { shownAlerts } from "@/platform/alerts.memory";
import type { Database } from "@/platform/database/database.types";
import type { Profile } from "@/records/profile";
import { openScreens } from "@/shell/testing/openScreens";
import { useToastStore } from "@/ui/overlays/ToastHost";
import { ProfileScreen } from "./ProfileScreen";

let db: Database;
beforeEach(async () => {
  shownAlerts.length = 0;
  db = await openAppDatabase();
  useProfileStore.setState(useProfileStore.getInitialState());
});

const settle = () => act(() => jest.advanceTimersByTimeAsync(0));

const open = () => openScreens(db, { profile: ProfileScreen }, ["/profile"]);

/** A man who needs 2,556 kcal, with what the case changes about him. */
async function show(changes: Partial<Profile> = {}) {
  const body = { weight_kg: 70, height_cm: 175, age: 30, sex: "male", activity_level: "moderate" };
  await useProfileStore.getState().update(db, { ...(body as Partial<Profile>), ...changes });
  await open();
}

/** Steps name a tab, a row, a card or a button; "label := text" types into a field. */
async function go(steps: readonly string[]) {
  for (const step of steps) {
    const [label = "", text] = step.split(" := ");
    if (text) fireEvent.changeText(screen.getByLabelText(label), text);
    else fireEvent.press(screen.queryByRole("button", { name: step }) ?? screen.getByText(step));
    await settle();
  }
}

const heavy = { training_background: "heavy", protein_multiplier: 1.8 };
const custom = { training_background: "custom", protein_multiplier: 3.45 };
const withFlag = { protein_multiplier_is_custom: true };

test.each<[string, Partial<Profile>, string[], Partial<Profile>, string?]>([
  ["an amount is stepped", {}, ["Height", "+5", "+1", "Save"], { height_cm: 181 }],
  [
    "a typed amount may have a comma",
    {},
    ["Ultra mode above", "Ultra mode above := 4000,6", "Save"],
    { race_hard_threshold_kcal: 4001 },
  ],
  [
    "an amount that says nothing is not saved",
    {},
    ["Ultra mode above", "Ultra mode above := 0,4", "Save"],
    { race_hard_threshold_kcal: null },
  ],
  ["an estimate can be kept", {}, ["Estimates", "Edit: RMR", "Save"], { rmr_override: 1649 }],
  [
    "and left to change by itself again",
    { rmr_override: 1649 },
    ["Estimates", "Edit: RMR", "Use estimated value"],
    { rmr_override: null },
  ],
  [
    "protein leaves enough for fat",
    {},
    ["Macros", "Edit: Protein", "+10", "+10", "+10", "Save"],
    { protein_override: 140 },
    "Reduced to 140 g so fat doesn't drop below your minimum.",
  ],
  [
    "a day may go without carbs",
    { carbs_override: 5 },
    ["Macros", "Edit: Carbs", "-5", "Save"],
    { carbs_override: 0 },
  ],
  [
    "a training load has its own multiplier",
    { ...custom, ...withFlag },
    ["Training load", "Back", "Heavy"],
    { ...heavy, protein_multiplier_is_custom: false },
  ],
  [
    "an unusual multiplier is saved with a warning",
    { ...custom, ...withFlag },
    ["Training load", "+0.05", "Save"],
    { training_background: "custom", protein_multiplier: 3.5 },
    "The typical range is 1.2–3 g/kg. Your value will still be used.",
  ],
  [
    "a multiplier that stays the same still follows the training load",
    { training_background: "heavy" },
    ["Macros", "Edit: Protein multiplier", "Save"],
    { protein_multiplier: null, protein_multiplier_is_custom: false },
  ],
  [
    "a multiplier goes back to that of the load",
    { ...heavy, ...withFlag, protein_multiplier: 2.2 },
    ["Macros", "Edit: Protein multiplier", "Reset to default"],
    { ...heavy, protein_multiplier_is_custom: false },
  ],
  [
    "a deficit of one's own is changed",
    { deficit_kcal: 220 },
    ["Deficit", "−220 kcal / day", "+25", "Save"],
    { deficit_kcal: 245 },
  ],
  ["a buffer is chosen", {}, ["Auto-buffer", "Small buffer"], { auto_buffer_kcal: 100 }],
])("%s", async (_case, profile, steps, saved, ...warnings) => {
  await show(profile);
  await go(steps);
  expect(await getProfile(db)).toMatchObject(saved);
  expect(shownAlerts.map(({ message }) => message)).toEqual(warnings);
});

test("what could not be saved stays in the editor", async () => {
  jest.spyOn(console, "warn").mockImplementation();
  await show();
  await db.exec("CREATE TRIGGER full BEFORE UPDATE ON profile BEGIN SELECT RAISE(ABORT, ''); END");
  await db.exec("CREATE TRIGGER over BEFORE DELETE ON profile BEGIN SELECT RAISE(ABORT, ''); END");
  await go(["Height", "+5", "Save"]);
  expect(useToastStore.getState().current?.message).toBe("Couldn't save. Please try again.");

  await db.exec("DROP TRIGGER full; DROP TRIGGER over");
  await go(["Save"]);
  expect(await getProfile(db)).toMatchObject({ height_cm: 180 });
});

test("a resting rate of one's own counts everywhere but in its own explanation", async () => {
  await show({ rmr_override: 1800 });
  await go(["Estimates", "Help: RMR"]);
  expect(screen.getByText("= 1,649 kcal / day")).toBeTruthy();
  await go(["Got it", "Help: TDEE"]);
  expect(screen.getByText("= 1,800 × 1.55 (Moderately active)")).toBeTruthy();
  expect(screen.getByText("= 2,790 kcal / day")).toBeTruthy();
});

test("the figures tell where they come from", async () => {
  await show({ rmr_override: 1800, carbs_override: 200 });
  await go(["Estimates"]);
  expect(screen.getByText("Set manually")).toBeTruthy();
  await go(["Macros"]);
  expect(screen.getByText("Set manually")).toBeTruthy();
  expect(screen.getByText("= 112 g / day")).toBeTruthy();
});

test("a profile that can't be read is not shown as an empty one", async () => {
  jest.spyOn(console, "warn").mockImplementation();
  await db.exec("ALTER TABLE profile RENAME TO away");
  await open();
  expect(screen.queryByText("Height")).toBeNull();
  await db.exec("ALTER TABLE away RENAME TO profile");
  await go(["Try again"]);
  expect(screen.getByText("Height")).toBeTruthy();
});
