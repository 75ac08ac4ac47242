import { createPersistedStore } from "./createPersistedStore";
import { keyValueStorage } from "./keyValueStorage";

interface Hints {
  dismissed: string[];
  areShown: boolean;
  color: string | null;
  dismiss(id: string): void;
}

const key = "hints";

function openStore() {
  return createPersistedStore<Hints>({
    key,
    version: 2,
    accept: { color: (stored) => stored === "red" },
    create: (set) => ({
      dismissed: [],
      areShown: true,
      color: null,
      dismiss: (id) => set((state) => ({ dismissed: [...state.dismissed, id] })),
    }),
    migrate: (stored, version) => ({ ...stored, dismissed: [`from version ${version}`] }),
  });
}

function store(state: unknown, version?: number) {
  return keyValueStorage.set(key, JSON.stringify({ state, version }));
}

async function readStored() {
  await new Promise((resolve) => setTimeout(resolve));
  return JSON.parse((await keyValueStorage.get(key)) ?? "null");
}

beforeEach(() => keyValueStorage.remove(key));
afterEach(() => jest.restoreAllMocks());

test.each([
  ["nothing", null, [], true],
  ["some of the fields", '{"state":{"dismissed":["a"]},"version":2}', ["a"], true],
  ["an older version", '{"state":{"areShown":false},"version":1}', ["from version 1"], false],
  ["no version", '{"state":{}}', ["from version 0"], true],
  ["broken text", '{"state":', [], true],
  ["another kind of value", "null", [], true],
  ["another kind of field", '{"state":{"dismissed":null,"areShown":false},"version":2}', [], false],
  [
    "a value that is not accepted",
    '{"state":{"dismissed":["a"],"color":5},"version":2}',
    ["a"],
    true,
  ],
])("restores from %s", async (_case, stored, dismissed, areShown) => {
  jest.spyOn(console, "warn").mockImplementation(() => {});
  if (stored !== null) await keyValueStorage.set(key, stored);
  const useHints = openStore();
  await useHints.restored;
  expect(useHints.getState()).toMatchObject({ dismissed, areShown, color: null });
});

test("a change made before restoring is added to the stored fields", async () => {
  await store({ dismissed: ["a"], areShown: false }, 2);
  const useHints = openStore();
  useHints.getState().dismiss("b");
  expect(useHints.getState().dismissed).toEqual(["b"]);

  await useHints.restored;
  const expected = { dismissed: ["a", "b"], areShown: false, color: null };
  expect(useHints.getState()).toMatchObject(expected);
  expect(await readStored()).toEqual({ state: expected, version: 2 });
});

test("fields that could not be read are not overwritten", async () => {
  await store({ dismissed: ["a"], areShown: false }, 2);
  jest.spyOn(console, "warn").mockImplementation(() => {});
  const read = jest.spyOn(keyValueStorage, "get").mockRejectedValue(new Error("busy"));
  const useHints = openStore();
  await useHints.restored;

  useHints.getState().dismiss("b");
  await new Promise((resolve) => setTimeout(resolve));
  read.mockRestore();
  expect((await readStored()).state.dismissed).toEqual(["a"]);

  useHints.getState().dismiss("c");
  expect((await readStored()).state).toMatchObject({
    dismissed: ["a", "b", "c"],
    areShown: false,
  });
  expect(useHints.getState().dismissed).toEqual(["a", "b", "c"]);
});

test("the save after a failed one carries everything", async () => {
  const useHints = openStore();
  await useHints.restored;
  jest.spyOn(console, "warn").mockImplementation(() => {});
  jest.spyOn(keyValueStorage, "set").mockRejectedValueOnce(new Error("full"));
  useHints.getState().dismiss("a");
  expect(await readStored()).toBeNull();
  useHints.setState({ areShown: false });
  expect((await readStored()).state).toMatchObject({ dismissed: ["a"], areShown: false });
});
