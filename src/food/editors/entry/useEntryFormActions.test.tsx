import { act } from "@testing-library/react-native";
import { router, Stack } from "expo-router";
import { renderRouter } from "expo-router/testing-library";
import "@/i18n/i18n";
import { insertFoodLibraryRow } from "@/db/rows/insertRows";
import { listDrafts } from "@/db/tables/drafts";
import { deleteEntry, getEntryById, incrementEntryPieces } from "@/db/tables/entries";
import {
  deleteFoodLibraryItem,
  getFoodLibraryItem,
  saveScannedFood,
} from "@/db/tables/foodLibrary";
import { addEntry } from "@/db/testing/addEntry";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { withDatabase } from "@/db/testing/withDatabase";
import { useSimulationBasketStore } from "@/diet/basket/useSimulationBasketStore";
import { useUIStore } from "@/diet/day/useUIStore";
import { addEntryRoute } from "@/food/editors/addEntryRoute";
import { parseFromEntriesParam } from "@/food/ingredients/parseFromEntriesParam";
import { emitScanResult } from "@/food/scanner/scanResults";
import type { Database } from "@/platform/database/database.types";
import { onTablesChanged } from "@/platform/database/tableChanges";
import type { EntryRow, FoodLibraryRow } from "@/records/rows.types";
import { toPer100Columns } from "@/records/totals";
import { useRouteParams } from "@/ui/screen/useRouteParams";
import { shiftDay, todayISO } from "@/values/dates";
import { type EntryForm, useEntryForm } from "./useEntryForm";
import { type EntryFormActions, useEntryFormActions } from "./useEntryFormActions";

const CODE = "4006381333931";
const OTHER_CODE = "5901234123457";

let db: Database;
let form: EntryForm;
let actions: EntryFormActions;
const onInvalid = jest.fn();
const onAlert = jest.fn();

function Form() {
  const params = useRouteParams();
  const { id, simId, libraryId } = params;
  form = useEntryForm(params);
  actions = useEntryFormActions({ id, simId, libraryId, form, onInvalid, onAlert });
  return null;
}

beforeEach(async () => {
  jest.clearAllMocks();
  db = await openAppDatabase();
});

let app: ReturnType<typeof renderRouter>;

async function openForm(link: string) {
  const wrapper = withDatabase(db);
  const other = () => null;
  app = renderRouter({
    _layout: () => wrapper({ children: <Stack /> }),
    "(tabs)/index": other,
    "add-entry": Form,
    "add-dish": other,
  });
  await act(async () => router.push(link));
}

/** A save may wait for an answer of the user. */
const run = (step: () => unknown) =>
  act(async () => {
    step();
    await jest.advanceTimersByTimeAsync(0);
  });
const save = () => run(() => actions.save());

const addFood = (id: string, kcal: number, row: Partial<FoodLibraryRow> = {}) =>
  insertFoodLibraryRow(db, {
    id,
    name: "Oats",
    source: "user",
    created_at: id,
    kcal_per_100: kcal,
    ...row,
  });
const scanOats = (kcal: number) =>
  saveScannedFood(db, {
    ...toPer100Columns({ ...NO_MACROS, kcal }),
    name: "Oat flakes",
    barcode: CODE,
  });
const NO_MACROS = { protein: 0, fat: 0, carbs: 0, fiber: 0 };

/** "id name kcal code". A scan that nobody sees stands in brackets. */
async function library(): Promise<string[]> {
  const foods = await db.all<FoodLibraryRow>(
    "SELECT * FROM food_library WHERE deleted_at IS NULL ORDER BY length(id), id",
  );
  return foods.map(({ id, name, kcal_per_100, barcode, source }) => {
    const food = [shortId(id), name, kcal_per_100, barcode].filter((part) => part !== null);
    return source === "scan" ? `(${food.join(" ")})` : food.join(" ");
  });
}

/** "name grams kcal > id of the library food" */
async function log(): Promise<string[]> {
  const entries = await db.all<EntryRow>(
    "SELECT * FROM entries WHERE deleted_at IS NULL ORDER BY rowid",
  );
  return entries.map(({ food_name, quantity, kcal, food_id }) =>
    [food_name, quantity, kcal, ...(food_id ? [">", shortId(food_id)] : [])].join(" "),
  );
}

const shortId = (id: string) => (id.length > 1 ? "new" : id);

interface Situation {
  /** Before the form is opened. */
  given?: () => Promise<unknown>;
  link: string;
  steps: (() => Promise<unknown>)[];
  library: string[];
  log: string[];
}

const answer = (button: "update" | "keep" | "cancel") => run(() => actions.libraryDiff[button]());
const oats = (kcal: number) => `/add-entry?food=oats%20&weight=50&kcal=${kcal}`;
const entry = {
  food_name: "Oats",
  quantity: 50,
  kcal: 26.2,
  protein_g: 0,
  fat_g: 0,
  carbs_g: 0,
  fiber_g: 0,
  pieces: 1,
  macro_mode: "per100",
} as const;
const today = todayISO();
const yesterday = shiftDay(today, -1);
/** Linked to "b", the second of two foods with one name. */
const logOats = async () => {
  await addFood("a", 52.3);
  await addFood("b", 52.3);
  await addEntry(db, { ...entry, id: "e", date: yesterday, food_id: "b", dish_id: "porridge" });
};
const twoSkyrs = async () => {
  await addFood("a", 64, { name: "Skyr", barcode: CODE });
  await addFood("b", 60, { name: "Skyr", barcode: OTHER_CODE });
};
const editOats = addEntryRoute(entry, { id: "e", date: yesterday });

test.each<[string, Situation]>([
  [
    "a new food goes into the library",
    { link: oats(380), steps: [save], library: ["new oats 380"], log: ["oats 50 190 > new"] },
  ],
  [
    "a food that differs from the library's is taken over there",
    {
      given: () => addFood("a", 370),
      link: oats(380),
      steps: [save, () => answer("update")],
      library: ["a Oats 380"],
      log: ["oats 50 190 > a"],
    },
  ],
  [
    "or only logged",
    {
      given: () => addFood("a", 370),
      link: oats(380),
      steps: [save, () => answer("keep")],
      library: ["a Oats 370"],
      log: ["oats 50 190"],
    },
  ],
  [
    "or not saved at all",
    {
      given: () => addFood("a", 370),
      link: oats(380),
      steps: [save, () => answer("cancel")],
      library: ["a Oats 370"],
      log: [],
    },
  ],
  [
    "a food logged again has only been rounded",
    {
      given: () => addFood("a", 52.3),
      link: addEntryRoute(entry, { locked: true }),
      steps: [() => run(() => form.setWeight("200")), save],
      library: ["a Oats 52.3"],
      log: ["Oats 200 104.8"],
    },
  ],
  [
    "a scanned product becomes the user's own food",
    {
      given: () => scanOats(380),
      link: `${oats(380)}&barcode=${CODE}`,
      steps: [save],
      library: [`new oats 380 ${CODE}`],
      log: ["oats 50 190 > new"],
    },
  ],
  [
    "a scanned product changes the food that the user was asked about",
    {
      given: async () => {
        await addFood("a", 370);
        await scanOats(380);
      },
      link: `${oats(380)}&barcode=${CODE}`,
      steps: [save, () => answer("update")],
      library: [`a Oats 380 ${CODE}`],
      log: ["oats 50 190 > a"],
    },
  ],
  [
    "a scanned product overwrites the chosen food, which keeps its own code",
    {
      given: async () => {
        await addFood("a", 350);
        await addFood("b", 370, { barcode: OTHER_CODE });
        await scanOats(380);
      },
      link: `${oats(380)}&barcode=${CODE}&library=1`,
      steps: [
        () => run(() => actions.addToLibrary()),
        () => run(() => actions.chooseOverwrite("b")),
      ],
      library: ["a Oats 350", `b Oats 380 ${OTHER_CODE}`, `(new Oat flakes 380 ${CODE})`],
      log: [],
    },
  ],
  [
    "one of two products with the same name is logged without a question",
    {
      given: twoSkyrs,
      link: "/add-entry?food=Skyr&weight=50&kcal=60&locked=1",
      steps: [save],
      library: [`a Skyr 64 ${CODE}`, `b Skyr 60 ${OTHER_CODE}`],
      log: ["Skyr 50 30 > b"],
    },
  ],
  [
    "other values of that entry go to that product",
    {
      given: async () => {
        await twoSkyrs();
        await addEntry(db, { ...entry, id: "e", food_name: "Skyr", kcal: 30 });
      },
      link: addEntryRoute({ ...entry, food_name: "Skyr", kcal: 30 }, { id: "e" }),
      steps: [() => run(() => form.setFat("10")), save],
      library: [`a Skyr 64 ${CODE}`, `b Skyr 90 ${OTHER_CODE}`],
      log: ["Skyr 50 45 > b"],
    },
  ],
  [
    "the user's own food takes new values, not a built-in one of its name",
    {
      given: async () => {
        await addFood("a", 52, { source: "seed" });
        await addFood("b", 60);
      },
      link: oats(70),
      steps: [save, () => answer("update")],
      library: ["a Oats 52", "b Oats 70"],
      log: ["oats 50 35 > b"],
    },
  ],
  [
    "another weight of a logged food leaves the library alone",
    {
      given: logOats,
      link: editOats,
      steps: [() => run(() => form.setWeight("100")), save],
      library: ["a Oats 52.3", "b Oats 52.3"],
      log: ["Oats 100 52.3 > b"],
    },
  ],
  [
    "so does one that is typed while the amounts are those of the portion",
    {
      given: logOats,
      link: editOats,
      steps: [
        () => run(() => form.switchMacroMode("portion")),
        () => run(() => form.setWeight("100")),
        save,
      ],
      library: ["a Oats 52.3", "b Oats 52.3"],
      log: ["Oats 100 52.3 > b"],
    },
  ],
  [
    "other values of a logged food go to its own one in the library",
    {
      given: logOats,
      link: editOats,
      steps: [() => run(() => form.setFat("10")), save],
      library: ["a Oats 52.3", "b Oats 90"],
      log: ["Oats 50 45 > b"],
    },
  ],
  [
    "unless that was corrected there since",
    {
      given: async () => {
        await logOats();
        await db.exec("UPDATE food_library SET kcal_per_100 = 60 WHERE id = 'b'");
      },
      link: editOats,
      steps: [() => run(() => form.setFat("10")), save],
      library: ["a Oats 52.3", "b Oats 60"],
      log: ["Oats 50 45"],
    },
  ],
  [
    "or has another name by now",
    {
      given: async () => {
        await logOats();
        await db.exec("DELETE FROM food_library WHERE id = 'a'");
        await db.exec("UPDATE food_library SET name = 'Rolled oats' WHERE id = 'b'");
      },
      link: editOats,
      steps: [() => run(() => form.setFat("10")), save],
      library: ["b Rolled oats 52.3", "new Oats 90"],
      log: ["Oats 50 45 > new"],
    },
  ],
  [
    "an entry that is corrected like the library stays with its food",
    {
      given: async () => {
        await logOats();
        await db.exec("UPDATE food_library SET kcal_per_100 = 90, fat_per_100 = 10 WHERE id = 'b'");
      },
      link: editOats,
      steps: [() => run(() => form.setFat("10")), save],
      library: ["a Oats 52.3", "b Oats 90"],
      log: ["Oats 50 45 > b"],
    },
  ],
  [
    "another name of a logged food leads to another one in the library",
    {
      given: logOats,
      link: editOats,
      steps: [() => run(() => form.renameFood("Muesli")), save],
      library: ["a Oats 52.3", "b Oats 52.3", "new Muesli 52.3"],
      log: ["Muesli 50 26.2 > new"],
    },
  ],
  [
    "the name of another food doesn't give that one the values of the logged food",
    {
      given: async () => {
        await logOats();
        await addFood("c", 420, { name: "Muesli" });
      },
      link: editOats,
      steps: [() => run(() => form.renameFood("muesli")), save],
      library: ["a Oats 52.3", "b Oats 52.3", "c Muesli 420"],
      log: ["muesli 50 26.2"],
    },
  ],
  [
    "a renamed food doesn't come back under its old name when it is logged again",
    {
      given: async () => {
        await addFood("a", 52.3, { name: "Rolled oats" });
        await addEntry(db, { ...entry, id: "e", food_id: "a" });
      },
      link: addEntryRoute(entry, { locked: true }),
      steps: [save],
      library: ["a Rolled oats 52.3"],
      log: ["Oats 50 26.2 > a", "Oats 50 26.2 > a"],
    },
  ],
  [
    "a food of the library takes over what has changed about its product",
    {
      given: async () => {
        await addFood("a", 370, { barcode: CODE });
        const reply = { product: { nutriments: { "energy-kcal_100g": 380 } } };
        jest.spyOn(globalThis, "fetch").mockResolvedValueOnce(Response.json(reply));
      },
      link: `/add-entry?libraryId=a&food=Oats&weight=100&kcal=370&barcode=${CODE}`,
      steps: [
        () => run(() => actions.offRefresh.start()),
        () => run(() => actions.offRefresh.accept()),
        () => run(() => actions.saveLibraryEdit()),
      ],
      library: [`a Oats 380 ${CODE}`],
      log: [],
    },
  ],
  [
    "an entry that was deleted meanwhile is logged again",
    {
      given: logOats,
      link: editOats,
      steps: [() => deleteEntry(db, "e"), save],
      library: ["a Oats 52.3", "b Oats 52.3"],
      log: ["Oats 50 26.2 > b"],
    },
  ],
])("%s", async (_, { given, link, steps, ...expected }) => {
  await given?.();
  await openForm(link);
  for (const step of steps) await step();
  expect({ library: await library(), log: await log() }).toEqual(expected);
  expect(onInvalid).not.toHaveBeenCalled();
});

test.each([
  ["stays on its day", null, yesterday],
  ["moves to another day", today, today],
  ["never moves to where the archive takes it away", shiftDay(today, -20), today],
])("an edited entry %s", async (_, date, expected) => {
  await logOats();
  await openForm(editOats);
  if (date) await run(() => form.setEntryDate(date));
  await save();
  expect(await getEntryById(db, "e")).toMatchObject({ date: expected, dish_id: "porridge" });
  expect(useUIStore.getState().currentDate).toBe(expected);
  expect(app.getPathname()).toBe("/");
});

test("another tag or name leaves the amounts as they are, also after a draft and in the basket", async () => {
  const stew = {
    ...entry,
    food_name: "Stew",
    quantity: 640,
    kcal: 1234.5,
    protein_g: 31.4,
    pieces: 3,
  };
  await addEntry(db, { ...stew, id: "e" });
  await openForm(addEntryRoute(stew, { id: "e" }));
  await run(() => form.setTagId("lunch"));
  app.unmount();
  await openForm(addEntryRoute(stew, { id: "e" }));
  await run(() => form.restoreDraft());
  await run(() => form.renameFood("Goulash"));
  await save();
  const changes = { food_name: "Goulash", tag_id: "lunch" };
  expect(await getEntryById(db, "e")).toMatchObject({ ...stew, ...changes });

  app.unmount();
  const basket = useSimulationBasketStore.getState();
  const simId = await basket.add(db, { ...stew, tag_id: null });
  await openForm(addEntryRoute(stew, { simId }));
  await run(() => form.setTagId("lunch"));
  await run(() => form.renameFood("Goulash"));
  await save();
  const { items } = useSimulationBasketStore.getState();
  expect(items).toMatchObject([{ ...stew, ...changes }]);
  await basket.clear(db);
});

test.each([
  ["fat", 1, () => form.setFat("2"), { fat_per_100: 2, kcal_per_100: 250 }],
  ["fat in each of its pieces", 40, () => form.setFat("2"), { fat_per_100: 2 }],
  [
    "weight and fat",
    1,
    () => {
      form.switchMacroMode("portion");
      form.setWeight("2");
      form.setFat("0.04");
    },
    { fat_per_100: 2 },
  ],
  ["name", 1, () => form.renameFood("Cinnamon"), { name: "Cinnamon" }],
])(
  "a small portion with another %s leaves the library's other values exact",
  async (_, pieces, change, changed) => {
    const macros = {
      protein_per_100: 4,
      fat_per_100: 1.2,
      carbs_per_100: 27.5,
      fiber_per_100: 53.1,
    };
    await addFood("a", 247, macros);
    const pinch = { ...entry, quantity: 3, kcal: 7.4, protein_g: 0.1, carbs_g: 0.8, fiber_g: 1.6 };
    await addEntry(db, { ...pinch, id: "e", food_id: "a" });
    for (let piece = 1; piece < pieces; piece++) await incrementEntryPieces(db, "e");
    const logged = (await getEntryById(db, "e")) ?? pinch;
    await openForm(addEntryRoute(logged, { id: "e" }));
    await run(change);
    await save();
    const foodId = (await getEntryById(db, "e"))?.food_id ?? "";
    expect(await getFoodLibraryItem(db, foodId)).toMatchObject({ ...macros, ...changed });
  },
);

test("a small portion in the basket becomes a large one with the library's exact values", async () => {
  await addFood("a", 247, { protein_per_100: 5, fat_per_100: 1.2 });
  const basket = useSimulationBasketStore.getState();
  const pinch = { ...entry, quantity: 3, kcal: 7.4, protein_g: 0.2 };
  const simId = await basket.add(db, { ...pinch, tag_id: null });
  await openForm(addEntryRoute(pinch, { simId }));
  await run(() => form.setWeight("200"));
  await save();
  const { items } = useSimulationBasketStore.getState();
  expect(items).toMatchObject([{ quantity: 200, kcal: 494, protein_g: 10, fat_g: 2.4 }]);
  await basket.clear(db);
});

test("a small change of a large portion is saved", async () => {
  const amounts = { quantity: 640, kcal: 205, protein_g: 10, fat_g: 5, carbs_g: 30 };
  const stew = { ...entry, ...amounts, food_name: "Stew", macro_mode: "portion" } as const;
  await addEntry(db, { ...stew, id: "e" });
  await openForm(addEntryRoute(stew, { id: "e" }));
  await run(() => form.setProtein("10.1"));
  await save();
  expect(await getEntryById(db, "e")).toMatchObject({ protein_g: 10.1 });
});

test("a form that has saved closes, even if its draft cannot be ended; one that failed stays", async () => {
  jest.spyOn(console, "warn").mockImplementation();
  await openForm("/add-entry?food=Oats");
  await save();
  expect(onInvalid).toHaveBeenCalledWith("addEntry.enterValidWeight");

  await run(() => form.setWeight("50"));
  await run(() => form.setFat("10"));
  await act(() => jest.advanceTimersByTimeAsync(500));
  expect(await listDrafts(db, "entry")).toHaveLength(1);
  await db.exec("ALTER TABLE entries RENAME TO hidden");
  await save();
  expect(await library()).toEqual([]);
  expect(app.getPathname()).toBe("/add-entry");

  await db.exec("ALTER TABLE hidden RENAME TO entries; ALTER TABLE drafts RENAME TO gone");
  await save();
  expect(await log()).toEqual(["Oats 50 45 > new"]);
  expect(app.getPathname()).toBe("/");
});

test("a killed app can't leave the draft of an entry that it has logged", async () => {
  await openForm("/add-entry?food=Oats&weight=50");
  await run(() => form.setFat("10"));
  await act(() => jest.advanceTimersByTimeAsync(500));
  const commits: string[][] = [];
  const stopListening = onTablesChanged((tables) => commits.push([...tables].sort()));
  await save();
  stopListening();
  expect(commits).toEqual([["drafts", "entries", "food_library"]]);
});

test.each([
  ["is changed there", false],
  ["is added again if it has gone", true],
])("an item of the basket %s", async (_, hasGone) => {
  const basket = useSimulationBasketStore.getState();
  const simId = await basket.add(db, { ...entry, tag_id: null });
  await openForm(addEntryRoute(entry, { simId }));
  if (hasGone) await basket.remove(db, simId);
  await run(() => form.setWeight("100"));
  await save();
  const { items } = useSimulationBasketStore.getState();
  expect(items).toMatchObject([{ quantity: 100, kcal: 52.4 }]);
  await basket.clear(db);
  expect(await log()).toEqual([]);
});

const INVALID = "addEntry.barcodeInvalid";
const TAKEN = "addEntry.barcodeTaken";

test.each<[what: string, barcode: string, error: string | null, food: string | null]>([
  ["keeps a code that no check would pass", "123 45", null, "a Oats 370 12345"],
  ["loses its code", " ", null, "a Oats 370"],
  ["takes the code of a scan", CODE, null, `a Oats 370 ${CODE}`],
  ["refuses a text", "none", INVALID, null],
  ["refuses a mistyped code", `${CODE}0`, INVALID, null],
  ["refuses the code of another food", OTHER_CODE, TAKEN, null],
])("a library food %s", async (_, barcode, errorKey, changed) => {
  await addFood("a", 350, { barcode: "12345" });
  await addFood("b", 60, { name: "Milk", barcode: OTHER_CODE });
  await scanOats(380);
  await openForm("/add-entry?libraryId=a&food=Oats&weight=50&kcal=185&mode=portion&barcode=12345");
  await run(() => form.changeBarcode(barcode));
  let hasError: boolean | undefined;
  await run(async () => {
    hasError = await actions.saveLibraryEdit();
  });
  expect(hasError).toBe(errorKey !== null);
  expect((await library())[0]).toBe(changed ?? "a Oats 350 12345");
  expect(form.barcodeError?.key ?? null).toBe(errorKey);
  expect(app.getPathname()).toBe(errorKey ? "/add-entry" : "/");
});

test("a library food that was deleted meanwhile is added again", async () => {
  await addFood("a", 350);
  await openForm("/add-entry?libraryId=a&food=Oats&weight=100&kcal=370");
  await run(() => deleteFoodLibraryItem(db, "a"));
  await run(() => actions.saveLibraryEdit());
  expect(await library()).toEqual(["new Oats 370"]);
});

test("a scanned product updates a food that the user picks", async () => {
  await addFood("a", 350);
  await scanOats(0);
  await openForm("/add-entry");
  const product = { ...NO_MACROS, name: "Oat flakes", kcal: 0, carbs: 60, barcode: CODE };
  await run(() => emitScanResult({ type: "found", mapped: product }));
  await run(() => actions.updateExisting.start());
  const row = await getFoodLibraryItem(db, "a");
  if (row) await run(() => actions.updateExisting.pick(row));
  expect(actions.updateExisting.changes).toEqual([
    { field: "kcal", before: "350", after: "240" },
    { field: "carbs", before: "0", after: "60" },
  ]);
  await run(() => actions.updateExisting.accept());
  expect(await library()).toEqual([`a Oats 240 ${CODE}`]);
  expect(form).toMatchObject({ food: "Oats", kcalPer100: "240", barcode: CODE });
  expect(actions.updateExisting.active).toBe(false);
});

test("a food goes into a dish as one portion", async () => {
  await openForm("/add-entry?food=Egg&weight=40&kcal=100&mode=portion&pieces=2");
  await run(() => actions.addToExistingDish({ id: "salad" }));
  const { id, fromEntries } = app.getSearchParams();
  expect([id, ...(parseFromEntriesParam(String(fromEntries)) ?? [])]).toMatchObject([
    "salad",
    { food_name: "Egg", weight: "80", kcal_per_100: "200", macroMode: "portion", pieces: "1" },
  ]);
});
