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

test("a second cut waits for the first one to end", async () => {
  await startCut(db, 300.5, "2024-03-01");
  await startCut(db, 500, "2024-03-02");
  expect(await phases()).toEqual(["A 01– 301"]);
});

test("a cut never starts inside an earlier one", async () => {
  await startCut(db, 300, "2024-03-01");
  await stopCut(db, "2024-03-10");
  await startCut(db, 400, "2024-03-05");
  expect(await phases()).toEqual(["A 01–10 300", "B 10– 400"]);
});

test("a change on the first day leaves no trace", async () => {
  await startCut(db, 300, "2024-03-01");
  await changeKcal(db, 400, "2024-03-01");
  expect(await phases()).toEqual(["A 01– 400"]);
});

test("a later change keeps the days before", async () => {
  await startCut(db, 300, "2024-03-01");
  await changeKcal(db, 400, "2024-03-02");
  await changeKcal(db, 400, "2024-03-03");
  expect(await phases()).toEqual(["A 01–02 300", "A 02– 400"]);
});

test("a break ends with the deficit of its last day", async () => {
  await startCut(db, 300, "2024-03-01");
  await startMaintenance(db, "diet_break", "2024-03-02");
  await changeKcal(db, 400, "2024-03-03");
  await endMaintenance(db, 500, "2024-03-04");
  expect(await phases()).toEqual(["A 01–02 300", "A 02–04 diet_break", "A 04– 500"]);
});

test("a phone whose profile has no deficit resumes that of the cut", async () => {
  await startCut(db, 300, "2024-03-01");
  await startMaintenance(db, "diet_break", "2024-03-02");
  await endMaintenance(db, 0, "2024-03-04");
  await changeKcal(db, 400, "2024-03-05");
  await followReason(db, "illness", 0, "2024-03-05");
  await followReason(db, null, 0, "2024-03-06");
  expect(await phases()).toEqual([
    "A 01–02 300",
    "A 02–04 diet_break",
    "A 04–05 300",
    "A 05–06 illness",
    "A 06– 400",
  ]);
});

test("a phone that knows no deficit leaves a pause to the others", async () => {
  const pause = { id: "a", cut_id: "a", kind: "maintenance", reason: "illness" } as const;
  await insertDeficitPhaseRow(db, { ...pause, start_date: "2024-03-01" });
  await followReason(db, null, 0, "2024-03-20");
  expect(await phases()).toEqual(["A 01– illness"]);
});

test("a cut that lasted no day is gone", async () => {
  await startCut(db, 300, "2024-03-01");
  await startMaintenance(db, "diet_break", "2024-03-01");
  await stopCut(db, "2024-03-01");
  expect(await phases()).toEqual([]);
});

test("an illness takes over a break, and the cut goes on after it", async () => {
  await startCut(db, 300, "2024-03-01");
  await startMaintenance(db, "diet_break", "2024-03-02");
  await followReason(db, null, 300, "2024-03-03");
  await followReason(db, "illness", 300, "2024-03-04");
  await followReason(db, null, 300, "2024-03-06");
  expect(await phases()).toEqual([
    "A 01–02 300",
    "A 02–04 diet_break",
    "A 04–06 illness",
    "A 06– 300",
  ]);
});

test("without a cut there is nothing to pause", async () => {
  await followReason(db, "illness", 300, "2024-03-01");
  expect(await phases()).toEqual([]);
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
