import { act, renderHook } from "@testing-library/react-native";
import { router, Stack } from "expo-router";
import { renderRouter } from "expo-router/testing-library";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import type { Database } from "@/platform/database/database.types";
import { getDishIngredientNames } from "../tables/dishes";
import { getNote, upsertNote } from "../tables/note";
import { withDatabase } from "../testing/withDatabase";
import { DatabaseContext } from "./DatabaseProvider";
import { useLiveRead } from "./useLiveRead";

let db: Database;
beforeEach(async () => {
  db = await openAppDatabase();
});

const save = (text: string) => upsertNote(db, text);
const write = (text: string) => act(() => save(text));

const readText = jest.fn(async (handle: Database) => (await getNote(handle))?.body ?? "");
const drawn: unknown[] = [];

function Screen() {
  drawn.push(useLiveRead(readText).value);
  return null;
}

test("a screen follows its tables; while another one is in front, reading waits", async () => {
  const _layout = () => (
    <DatabaseContext value={db}>
      <Stack />
    </DatabaseContext>
  );
  renderRouter({ _layout, index: Screen, other: () => null });
  await write("first");
  await write("first");
  await act(() => db.exec("DELETE FROM entries"));
  expect(drawn).toEqual([undefined, "", "first"]);
  expect(readText).toHaveBeenCalledTimes(3);

  act(() => router.push("/other"));
  await write("second");
  await write("third");
  expect(readText).toHaveBeenCalledTimes(3);
  await act(async () => router.back());
  expect(readText).toHaveBeenCalledTimes(4);
  expect(drawn).toEqual([undefined, "", "first", "third"]);
});

test("no change is missed, be it during the first read or one that takes other rows along", async () => {
  const readNames = (handle: Database) => handle.transaction(getDishIngredientNames);
  const read = jest.fn(readNames).mockImplementationOnce(async (handle) => {
    const names = await readNames(handle);
    await db.exec(`
      INSERT INTO dishes (id, name, created_at) VALUES ('soup', 'Soup', '');
      INSERT INTO dish_ingredients (id, dish_id, food_name, weight, kcal_per_100)
        VALUES ('leek', 'soup', 'Leek', 100, 61);
    `);
    return names;
  });
  const { result } = renderHook(() => useLiveRead(read), { wrapper: withDatabase(db) });
  await act(async () => {});
  expect(result.current.value).toEqual([{ dish_id: "soup", food_name: "Leek" }]);
  await act(() => db.exec("DELETE FROM dishes"));
  expect(result.current.value).toEqual([]);
});

test("a failure is told, keeps only what the same question has answered, and is made up for", async () => {
  jest.spyOn(console, "warn").mockImplementation();
  const fail = async (handle: Database): Promise<string> => {
    await getNote(handle);
    throw new Error("disk trouble");
  };
  const read = jest.fn(fail);
  const { result, rerender } = renderHook((question: typeof fail) => useLiveRead(question), {
    wrapper: withDatabase(db),
    initialProps: read,
  });
  const shown = () => [result.current.status, result.current.value];
  expect(shown()).toEqual(["loading", undefined]);
  await act(async () => {});
  expect(shown()).toEqual(["failed", undefined]);

  read.mockResolvedValueOnce("answer");
  let reload = Promise.resolve();
  act(() => {
    reload = result.current.reload();
  });
  expect(shown()).toEqual(["loading", undefined]);
  await act(() => reload);
  expect(shown()).toEqual(["loaded", "answer"]);
  await write("anything");
  expect(shown()).toEqual(["failed", "answer"]);
  read.mockResolvedValueOnce("later answer");
  await act(() => db.exec("DELETE FROM entries"));
  expect(shown()).toEqual(["loaded", "later answer"]);

  rerender(jest.fn(fail));
  expect(shown()).toEqual(["loading", "later answer"]);
  await act(async () => {});
  expect(shown()).toEqual(["failed", undefined]);
});

test("where nothing is asked any more, no late answer and no write draws anything", async () => {
  let drawings = 0;
  const { result, rerender } = renderHook(
    (read: typeof readText | null) => {
      drawings++;
      return useLiveRead(read);
    },
    { wrapper: withDatabase(db), initialProps: readText },
  );
  rerender(null);
  await write("anything");
  await act(() => result.current.reload());
  expect([drawings, result.current.value]).toEqual([2, undefined]);
});
