import { act, renderHook } from "@testing-library/react-native";
import { upsertManualEvent } from "@/db/tables/events";
import { addEntry } from "@/db/testing/addEntry";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { withDatabase } from "@/db/testing/withDatabase";
import { setAccountId } from "@/platform/accountId";
import type { Database } from "@/platform/database/database.types";
import { useDayData } from "./useDayData";
import { useDaySessions } from "./useDaySessions";

let db: Database;
beforeEach(async () => {
  jest.useFakeTimers({ now: new Date("2026-03-25T10:00"), doNotFake: ["setImmediate"] });
  db = await openAppDatabase();
});

const settle = () => act(() => new Promise(setImmediate));

function show<Result>(useDay: (date: string) => Result, date: string) {
  return renderHook(useDay, { wrapper: withDatabase(db), initialProps: date });
}

test("a day that is left before it is loaded does not come back", async () => {
  await addEntry(db, { id: "slow", date: "2026-03-24" });
  await addEntry(db, { id: "fast", date: "2026-03-25" });
  let answerSlowly = () => {};
  const slowDay = new Promise<void>((resolve) => {
    answerSlowly = resolve;
  });
  const readAll = db.all.bind(db);
  db.all = async (sql, params) => {
    if (params?.[0] === "2026-03-24") await slowDay;
    return readAll(sql, params);
  };

  const { result, rerender } = show(useDayData, "2026-03-24");
  await settle();
  expect(result.current.loading).toBe(true);
  rerender("2026-03-25");
  await settle();
  answerSlowly();
  await settle();
  expect(result.current).toMatchObject({ loading: false, entries: [{ id: "fast" }] });
});

test("a day whose food is no longer kept has its sums", async () => {
  setAccountId("me");
  await db.exec(`INSERT INTO entries_archive
      (user_id, date, kcal, fat, carbs, protein, fiber, entry_count)
    VALUES ('me', '2026-03-01', 1900, 60, 200, 90, 20, 7), ('', '2026-03-02', 1, 1, 1, 1, 1, 1)`);
  await addEntry(db, { date: "2026-03-01", entry_type: "activity", kcal: 300 });
  await addEntry(db, { date: "2026-03-03", kcal: 130, carbs_g: 28 });

  const { result, rerender } = show(useDayData, "2026-03-01");
  const sumsOf = async (date: string) => {
    rerender(date);
    await settle();
    const { archive, entries } = result.current;
    return [archive?.kcal, archive?.carbs, archive?.entry_count, entries.length];
  };
  expect(await sumsOf("2026-03-01")).toEqual([1900, 200, 7, 1]);
  expect(await sumsOf("2026-03-02")).toEqual([0, 0, 0, 0]);
  expect(await sumsOf("2026-03-03")).toEqual([130, 28, 1, 1]);
  expect(await sumsOf("2026-03-24")).toEqual([undefined, undefined, undefined, 0]);
});

test("the day is read again after a write, and never looks empty after a failure", async () => {
  await addEntry(db, { id: "rice", date: "2026-03-25" });
  const { result, rerender } = show(useDayData, "2026-03-25");
  await settle();
  jest.spyOn(console, "warn").mockImplementation();
  await db.exec("ALTER TABLE daily_targets RENAME TO hidden");
  await act(() => addEntry(db, { id: "oats", date: "2026-03-25" }));
  expect(console.warn).toHaveBeenCalledTimes(1);
  expect(result.current).toMatchObject({ error: false, entries: [{ id: "rice" }] });

  rerender("2026-03-24");
  await settle();
  expect(result.current).toMatchObject({ loading: false, error: true, entries: [] });
  await db.exec("ALTER TABLE hidden RENAME TO daily_targets");
  await act(() => result.current.reload());
  expect(result.current).toMatchObject({ loading: false, error: false });
});

test("sessions follow their changes, and never belong to another date", async () => {
  const plan = (id: string, date: string) =>
    upsertManualEvent(db, { id, name: "Run", date, kind: "session" });
  const { result, rerender } = show(useDaySessions, "2026-03-25");
  const ids = () => result.current.sessions.map(({ id }) => id);
  await act(() => plan("first", "2026-03-25"));
  await act(() => plan("second", "2026-03-25"));
  expect(ids()).toEqual(["first", "second"]);

  rerender("2026-03-26");
  expect(ids()).toEqual([]);
  await settle();
});
