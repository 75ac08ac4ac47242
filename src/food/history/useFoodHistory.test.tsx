import { act, renderHook } from "@testing-library/react-native";
import { deleteAllFoodHistory, deleteEntry } from "@/db/tables/entries";
import { addEntry } from "@/db/testing/addEntry";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { withDatabase } from "@/db/testing/withDatabase";
import type { Database } from "@/platform/database/database.types";
import { shiftDay, todayISO } from "@/values/dates";
import { useFoodHistory } from "./useFoodHistory";

let db: Database;
beforeEach(async () => {
  db = await openAppDatabase();
});

const settle = () => act(() => new Promise(setImmediate));

test("the newest days come first, and the others as far as they are asked for", async () => {
  const daysAgo = (days: number) => shiftDay(todayISO(), -days);
  await db.transaction(async (tx) => {
    await addEntry(tx, { id: "today", date: daysAgo(0) });
    for (let n = 0; n < 2500; n++) {
      await addEntry(tx, { id: `old ${n}`, date: daysAgo(15 + Math.floor(n / 7)) });
    }
  });
  const seen: number[] = [];
  const { result, rerender } = renderHook(
    (props: { isWhole: boolean }) => {
      const history = useFoodHistory(props);
      seen.push(history.groups.length);
      return history;
    },
    { wrapper: withDatabase(db), initialProps: { isWhole: false } },
  );
  const shown = () => result.current.groups.flatMap(({ entries }) => entries.map(({ id }) => id));
  const load = async () => {
    while (result.current.status === "loading") await settle();
  };
  await load();
  act(result.current.showMore);
  await settle();
  expect([...new Set(seen)]).toEqual([0, 1, 144, 287]);

  const sixOfSeven = "id LIKE 'old %' AND substr(id, 5) % 7 > 0";
  await act(() => db.exec(`DELETE FROM entries WHERE date > '${daysAgo(75)}' AND ${sixOfSeven}`));
  await settle();
  expect(result.current.groups.length).toBeGreaterThanOrEqual(287);

  rerender({ isWhole: true });
  expect(result.current.status).toBe("loading");
  await load();
  expect(new Set(shown()).size).toBe(2141);
  expect(result.current.groups.map(({ date }) => date)).toEqual(
    [0, ...Array.from({ length: 358 }, (_, n) => 15 + n)].map(daysAgo),
  );

  await act(() => deleteEntry(db, "old 2499"));
  await settle();
  expect(shown()).toHaveLength(2140);
  await act(() => deleteAllFoodHistory(db));
  await settle();
  expect(result.current).toMatchObject({ groups: [], status: "loaded" });
});

test("a further read that fails leaves what is shown, and is made up for by the next change", async () => {
  jest.spyOn(console, "warn").mockImplementation();
  await db.transaction(async (tx) => {
    for (let n = 0; n < 1001; n++) await addEntry(tx, { date: n ? "2024-03-05" : "2024-03-04" });
  });
  const { result } = renderHook(() => useFoodHistory({ isWhole: false }), {
    wrapper: withDatabase(db),
  });
  const shown = () => [result.current.status, ...result.current.groups.map(({ date }) => date)];
  while (result.current.status === "loading") await settle();
  jest.spyOn(db, "first").mockRejectedValueOnce(new Error("disk trouble"));
  // The list asks again whenever its end comes near: that alone must not read for ever.
  for (let times = 0; times < 2; times++) {
    act(result.current.showMore);
    await settle();
    expect(shown()).toEqual(["failed", "2024-03-05"]);
  }
  await act(() => addEntry(db, { date: todayISO() }));
  await settle();
  expect(shown()).toEqual(["loaded", todayISO(), "2024-03-05", "2024-03-04"]);
});

test("a history that can't be read is not an empty one", async () => {
  jest.spyOn(console, "warn").mockImplementation();
  await addEntry(db, { date: "2024-03-05" });
  await db.exec("ALTER TABLE entries RENAME TO hidden");
  const { result } = renderHook(() => useFoodHistory({ isWhole: false }), {
    wrapper: withDatabase(db),
  });
  expect(result.current.status).toBe("loading");
  await settle();
  expect(result.current.status).toBe("failed");
  await db.exec("ALTER TABLE hidden RENAME TO entries");
  act(result.current.reload);
  while (result.current.status !== "loaded") await settle();
  expect(result.current.groups).toMatchObject([{ date: "2024-03-05" }]);
});
