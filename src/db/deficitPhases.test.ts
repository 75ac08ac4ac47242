import { insertDeficitPhaseRow } from "@/db/rows/insertRows";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import type { Database } from "@/platform/database/database.types";
import {
  changeKcal,
  endMaintenance,
  followReason,
  getDeletedPhases,
  getPhases,
  seedDeficitPhaseIfMissing,
  startCut,
  startMaintenance,
  stopCut,
} from "./deficitPhases";

let db: Database;
beforeEach(async () => {
  db = await openAppDatabase();
});

/** As "start–end what", with the days of March; each cut has a letter of its own. */
async function phases() {
  const rows = await getPhases(db);
  const cuts = [...new Set(rows.map((row) => row.cut_id))];
  return rows.map(({ cut_id, start_date, end_date, kcal, reason }) => {
    const span = `${start_date.slice(8)}–${end_date?.slice(8) ?? ""}`;
    return `${"AB"[cuts.indexOf(cut_id)]} ${span} ${kcal ?? reason}`;
  });
}

type Step = (db: Database, date: string) => Promise<void>;
const cut =
  (kcal: number): Step =>
  (tx, date) =>
    startCut(tx, kcal, date);
const change =
  (kcal: number): Step =>
  (tx, date) =>
    changeKcal(tx, kcal, date);
const rest: Step = (tx, date) => startMaintenance(tx, "diet_break", date);
const resume =
  (kcal: number): Step =>
  (tx, date) =>
    endMaintenance(tx, kcal, date);
const follow =
  (reason: Parameters<typeof followReason>[1], kcal = 300): Step =>
  (tx, date) =>
    followReason(tx, reason, kcal, date);

test.each<[string, [string, Step][], string[]]>([
  [
    "a second cut waits for the first one to end",
    [
      ["01", cut(300.5)],
      ["02", cut(500)],
    ],
    ["A 01– 301"],
  ],
  [
    "a cut never starts inside an earlier one",
    [
      ["01", cut(300)],
      ["10", stopCut],
      ["05", cut(400)],
    ],
    ["A 01–10 300", "B 10– 400"],
  ],
  [
    "a change on the first day leaves no trace",
    [
      ["01", cut(300)],
      ["01", change(400)],
    ],
    ["A 01– 400"],
  ],
  [
    "a later change keeps the days before",
    [
      ["01", cut(300)],
      ["02", change(400)],
      ["03", change(400)],
    ],
    ["A 01–02 300", "A 02– 400"],
  ],
  [
    "a break ends with the deficit of its last day",
    [
      ["01", cut(300)],
      ["02", rest],
      ["03", change(400)],
      ["04", resume(500)],
    ],
    ["A 01–02 300", "A 02–04 diet_break", "A 04– 500"],
  ],
  [
    "a phone whose profile has no deficit resumes that of the cut",
    [
      ["01", cut(300)],
      ["02", rest],
      ["04", resume(0)],
      ["05", change(400)],
      ["05", follow("illness", 0)],
      ["06", follow(null, 0)],
    ],
    ["A 01–02 300", "A 02–04 diet_break", "A 04–05 300", "A 05–06 illness", "A 06– 400"],
  ],
  [
    "a cut that lasted no day is gone",
    [
      ["01", cut(300)],
      ["01", rest],
      ["01", stopCut],
    ],
    [],
  ],
  [
    "an illness takes over a break, and the cut goes on after it",
    [
      ["01", cut(300)],
      ["02", rest],
      ["03", follow(null)],
      ["04", follow("illness")],
      ["06", follow(null)],
    ],
    ["A 01–02 300", "A 02–04 diet_break", "A 04–06 illness", "A 06– 300"],
  ],
  ["without a cut there is nothing to pause", [["01", follow("illness")]], []],
])("%s", async (_, steps, expected) => {
  for (const [day, step] of steps) await step(db, `2024-03-${day}`);
  expect(await phases()).toEqual(expected);
});

test("of several cuts that run after a sync the last one stays", async () => {
  const open = (id: string, day: string, kcal: number) =>
    insertDeficitPhaseRow(db, {
      id,
      cut_id: id,
      kind: "deficit",
      start_date: `2024-03-${day}`,
      kcal,
    });
  await open("phone", "08", 300);
  await open("other phone", "08", 400);
  await open("old phone", "01", 200);
  await followReason(db, null, 300, "2024-03-10");
  expect(await phases()).toEqual(["A 01–08 200", "B 08– 400"]);
});

test.each([
  ["250.5 kcal", "250.5", "", ["A 05– 251"]],
  ["none", "NULL", "", []],
  ["a surplus", "-100", "", []],
  ["250 kcal after a deleted cut", "250", "deleted", []],
])("a profile with a deficit of %s", async (_, deficit, earlier, expected) => {
  await db.exec(`INSERT INTO profile (deficit_kcal) VALUES (${deficit})`);
  if (earlier) {
    await startCut(db, 100, "2024-03-01");
    await stopCut(db, "2024-03-01");
    expect(await getDeletedPhases(db)).toHaveLength(1);
  }
  await seedDeficitPhaseIfMissing(db, "2024-03-05");
  await seedDeficitPhaseIfMissing(db, "2024-03-06");
  expect(await phases()).toEqual(expected);
});
