import type { TableName } from "@/db/schema";
import { deleteDailyTarget, upsertDailyTarget } from "@/db/tables/dailyTargets";
import { changeKcal, startCut, startMaintenance, stopCut } from "@/db/tables/deficitPhases";
import {
  deleteDish,
  insertDish,
  updateDish,
  updateDishIngredientWeights,
} from "@/db/tables/dishes";
import { discardDraft, upsertDraft } from "@/db/tables/drafts";
import { deleteEntry, updateEntry } from "@/db/tables/entries";
import { archiveCutoff } from "@/db/tables/entriesArchive";
import { deleteEvent, setSessionManualDone, upsertManualEvent } from "@/db/tables/events";
import { deleteFoodLibraryItem, upsertFoodLibraryItem } from "@/db/tables/foodLibrary";
import { deleteMealTag, insertMealTag, updateMealTagName } from "@/db/tables/mealTags";
import { upsertNote } from "@/db/tables/note";
import { insertReminder, softDeleteReminder, updateReminderRow } from "@/db/tables/reminders";
import {
  createPlan,
  endPlan,
  getActivePlan,
  getPlan,
  softDeletePlan,
  upsertWeek,
} from "@/db/tables/trainingPlans";
import {
  clearAllWeightEntries,
  insertWeightEntry,
  restoreWeightEntries,
  updateWeightEntry,
} from "@/db/tables/weightEntries";
import { shiftDay, todayISO } from "@/values/dates";
import { newId } from "@/values/newId";
import type { Phone } from "./openPhone";

/** Gives a whole number from 0 up to, but without, `end`. */
type Random = (end: number) => number;

/** The same numbers for the same seed. */
export function randomFrom(seed: number): Random {
  let state = seed;
  return (end) => {
    state = (state * 48_271) % 2_147_483_647;
    return state % end;
  };
}

interface Edit {
  phone: Phone;
  db: Phone["db"];
  random: Random;
  /** A number that no other edit has. */
  n: number;
  /** A day of the last week. */
  date: string;
  /** Calls it with the id of any row, deleted or not; not at all in an empty table. */
  withRow: (table: TableName, edit: (id: string) => Promise<unknown>) => Promise<unknown>;
}

const amounts = { protein_g: 1, fat_g: 2, carbs_g: 3, fiber_g: 4 };
const per100 = { protein_per_100: 1, fat_per_100: 2, carbs_per_100: 3, fiber_per_100: 4 };

const ingredients = ({ random, n }: Edit) =>
  Array.from({ length: 1 + random(4) }, (_, place) => ({
    ...per100,
    food_name: `Food ${n}.${place}`,
    weight: 100,
    kcal_per_100: n,
    macro_mode: "per100" as const,
    pieces: null,
  }));

const weighing = ({ n, date }: Edit) => ({
  date,
  weight_kg: n,
  muscle_pct: null,
  fat_pct: null,
  visceral_fat_pct: null,
});

/** What people do, through the functions that screens call for it. */
const edits: ((edit: Edit) => Promise<unknown>)[] = [
  ({ db, n, date, phone }) =>
    phone.insertEntry(db, {
      ...amounts,
      id: newId(),
      food_name: "Rice",
      date,
      quantity: 1,
      kcal: n,
    }),
  ({ db, n, withRow }) =>
    withRow("entries", (id) =>
      updateEntry(db, id, {
        ...amounts,
        food_name: "Oats",
        quantity: 1,
        kcal: n,
        tag_id: null,
        pieces: 1,
        macro_mode: "per100",
      }),
    ),
  ({ db, withRow }) => withRow("entries", (id) => deleteEntry(db, id)),
  (edit) => insertDish(edit.db, newId(), "Soup", ingredients(edit)),
  (edit) =>
    edit.withRow("dishes", (id) => updateDish(edit.db, id, `Soup ${edit.n}`, ingredients(edit))),
  ({ db, n, withRow }) =>
    withRow("dishes", (id) => updateDishIngredientWeights(db, id, { [`${id}-ing-0`]: n })),
  ({ db, withRow }) => withRow("dishes", (id) => deleteDish(db, id)),
  ({ db, n, random }) =>
    upsertFoodLibraryItem(db, { ...per100, name: `Food ${random(9)}`, kcal_per_100: n }),
  ({ db, withRow }) => withRow("food_library", (id) => deleteFoodLibraryItem(db, id)),
  (edit) => insertWeightEntry(edit.db, { ...weighing(edit), id: newId() }),
  (edit) => edit.withRow("weight_entries", (id) => updateWeightEntry(edit.db, id, weighing(edit))),
  ({ db }) => clearAllWeightEntries(db),
  ({ db, withRow }) => withRow("weight_entries", (id) => restoreWeightEntries(db, [id])),
  ({ db, n, date }) => upsertManualEvent(db, { id: newId(), name: `Race ${n}`, date }),
  ({ db, n, date }) =>
    upsertManualEvent(db, { id: newId(), name: `Run ${n}`, date, kind: "session" }),
  ({ db, random, withRow }) =>
    withRow("events", (id) => setSessionManualDone(db, id, random(2) === 1)),
  ({ db, withRow }) => withRow("events", (id) => deleteEvent(db, id)),
  ({ db, n, date }) => upsertDailyTarget(db, date, { ...amounts, kcal_target: n }),
  ({ db, date }) => deleteDailyTarget(db, date),
  ({ db, n }) =>
    insertMealTag(db, { id: newId(), name: `Tag ${n}`, color: "amber", sort_order: n }),
  ({ db, n, withRow }) => withRow("meal_tags", (id) => updateMealTagName(db, id, `Tag ${n}`)),
  ({ db, withRow }) => withRow("meal_tags", (id) => deleteMealTag(db, id)),
  ({ db, n }) => insertReminder(db, { id: newId(), label: `Eat ${n}`, hour: 8, minute: 0 }),
  ({ db, n, withRow }) =>
    withRow("reminders", (id) => updateReminderRow(db, id, { minute: n % 60 })),
  ({ db, withRow }) => withRow("reminders", (id) => softDeleteReminder(db, id)),
  ({ db, n, date }) => startCut(db, n, date),
  ({ db, n, date }) => changeKcal(db, n, date),
  ({ db, date }) => startMaintenance(db, "diet_break", date),
  ({ db }) => stopCut(db, todayISO()),
  ({ db, n }) => upsertDraft(db, { kind: "dish", targetId: null, payload: `${n}` }),
  ({ db, n, withRow }) =>
    withRow("drafts", (id) =>
      upsertDraft(db, { id, kind: "dish", targetId: null, payload: `${n}` }),
    ),
  ({ db, withRow }) => withRow("drafts", (id) => discardDraft(db, id)),
  async ({ db, date }) => {
    if (await getActivePlan(db)) return;
    const plan = { target_kind: "text", level: "beginner", hours_per_week: 5 } as const;
    await createPlan(db, { ...plan, id: newId(), start_date: date });
  },
  ({ db, n, date, random, withRow }) =>
    withRow("training_plans", async (plan_id) => {
      if (!(await getPlan(db, plan_id))) return;
      await upsertWeek(db, {
        id: newId(),
        plan_id,
        week_index: random(3),
        phase: "build",
        week_start: date,
        note: `${n}`,
      });
    }),
  ({ db, withRow }) => withRow("training_plans", (id) => endPlan(db, id)),
  ({ db, withRow }) => withRow("training_plans", (id) => softDeletePlan(db, id)),
  ({ db, n }) => upsertNote(db, `Note ${n}`),
  ({ db, n, phone }) =>
    phone.useSimulationBasketStore
      .getState()
      .add(db, { ...amounts, food_name: `Food ${n}`, quantity: 1, kcal: n, tag_id: null }),
  ({ db, phone }) => phone.useSimulationBasketStore.getState().clear(db),
];

/** Changes, deletes or restores something, or adds it. */
export async function editAtRandom(phone: Phone, random: Random, n: number): Promise<void> {
  const { db } = phone;
  const edit = edits[random(edits.length)];
  await edit?.({
    phone,
    db,
    random,
    n,
    date: shiftDay(todayISO(), -random(7)),
    withRow: async (table, change) => {
      // The screens change no food of archived days.
      const where = table === "entries" ? `date >= '${archiveCutoff(todayISO())}'` : "true";
      const rows = await db.all<{ id: string }>(
        `SELECT id FROM ${table} WHERE ${where} ORDER BY rowid`,
      );
      const row = rows[random(rows.length)];
      if (row) await change(row.id);
    },
  });
}
