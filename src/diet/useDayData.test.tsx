import { act, renderHook } from "@testing-library/react-native";
import { upsertManualEvent } from "@/db/events";
import { addEntry } from "@/db/testing/addEntry";
import { withDatabase } from "@/db/testing/withDatabase";
import { updateSchema } from "@/db/updateSchema";
import { setAccountId } from "@/platform/accountId";
import type { Database } from "@/platform/database/database.types";
import { openTestDatabase } from "@/platform/database/openTestDatabase";
import { useDayData } from "./useDayData";
import { useDaySessions } from "./useDaySessions";
import { useUIStore } from "./useUIStore";

/** Brings the screen into focus; what it returns takes the focus away. */
let mockFocus: () => () => void;
jest.mock("expo-router", () => ({
  useFocusEffect: (effect: typeof mockFocus) => {
    mockFocus = effect;
  },
}));

let db: Database;
beforeEach(async () => {
  jest.useFakeTimers({ now: new Date("2026-03-25T10:00"), doNotFake: ["setImmediate"] });
  db = openTestDatabase();
  await updateSchema(db);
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

test("the day follows changes made elsewhere, and a failed load leaves it empty", async () => {
  const { result } = show(useDayData, "2026-03-25");
  await settle();
  await addEntry(db, { date: "2026-03-25" });
  act(() => useUIStore.getState().bumpEntriesRevision());
  await settle();
  expect(result.current.entries).toHaveLength(1);

  const warn = jest.spyOn(console, "warn").mockImplementation();
  await db.exec("DROP TABLE daily_targets");
  await act(() => result.current.reload());
  expect(result.current).toMatchObject({ loading: false, entries: [], target: null });
  expect(warn).toHaveBeenCalledWith("useDayData: load failed", expect.any(Error));
  warn.mockRestore();
});

test("sessions are read again when the screen comes back", async () => {
  const plan = (id: string, date: string) =>
    upsertManualEvent(db, { id, name: "Run", date, kind: "session" });
  await plan("first", "2026-03-25");
  const { result, rerender } = show(useDaySessions, "2026-03-25");
  const ids = () => result.current.sessions.map(({ id }) => id);
  const leave = mockFocus();
  await settle();
  expect(ids()).toEqual(["first"]);

  leave();
  await plan("second", "2026-03-25");
  mockFocus();
  await settle();
  expect(ids()).toEqual(["first", "second"]);

  rerender("2026-03-26");
  expect(ids()).toEqual([]);
  await settle();
});
