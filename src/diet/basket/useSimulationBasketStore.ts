import {
  type BasketItem,
  clearBasketItems,
  deleteBasketItem,
  getResolvedBasketItems,
  insertBasketItem,
  replaceBasketItems,
  setBasketItemActive,
  updateBasketItem,
} from "@/db/tables/basketItems";
import { insertEntry } from "@/db/tables/entries";
import type { Database } from "@/platform/database/database.types";
import { createPersistedStore } from "@/platform/storage/createPersistedStore";
import type { AiEstimate } from "@/records/estimate.types";
import { ingredientPieces } from "@/records/ingredientPieces";
import { nowIso } from "@/values/dates";
import { newId } from "@/values/newId";
import { Turns } from "@/values/Turns";
import { type BasketItemArgs, buildBasketArgsFromMacros } from "./basketArgs";

/** Foods collected to see what they would do to a day before they are logged. */
interface SimulationBasket {
  items: BasketItem[];
  /** The time of the last change, which tells a sync whose basket is the newer one. */
  lastModifiedAt: string | null;
  /** Whether the day is shown with the active items. */
  previewActive: boolean;
  sheetVisible: boolean;
  /** Whether the sheet opens once the screen in front has closed. */
  sheetFollows: boolean;

  hydrate(db: Database): Promise<void>;
  /** Gives the id of the new item. */
  add(db: Database, args: BasketItemArgs, sourceEntryId?: string | null): Promise<string>;
  /** All of them or none. */
  addAll(db: Database, items: readonly (BasketItemArgs & { active: boolean })[]): Promise<void>;
  /** A dish comes as its ingredients, all of them or none. */
  addEstimateItems(db: Database, estimate: AiEstimate, tagId: string | null): Promise<void>;
  /** An item keeps its link to a dish. */
  update(db: Database, id: string, args: BasketItemArgs): Promise<void>;
  toggleActive(db: Database, id: string): Promise<void>;
  remove(db: Database, id: string): Promise<void>;
  /** Moves an item into the log of a day, where it is a plain food. One that is gone is not logged. */
  logItem(db: Database, id: string, date: string): Promise<void>;
  clear(db: Database): Promise<void>;
  /** Takes over the basket of another phone, unless this one was changed since. */
  receive(db: Database, items: ReceivedItems, time: string): Promise<void>;
  setLastModifiedAt(time: string | null): void;
  togglePreview(): void;
  setPreviewActive(previewActive: boolean): void;
  openSheet(): void;
  /** For a screen that closes now: the sheet doesn't outlive a change of screens. */
  openSheetOnReturn(): void;
  closeSheet(): void;
}

type ReceivedItems = NonNullable<Parameters<typeof replaceBasketItems>[2]>;

type Change = (state: SimulationBasket) => Partial<SimulationBasket>;

export const useSimulationBasketStore = createPersistedStore<SimulationBasket>({
  key: "fenmora-basket",
  // Without it, a sync after a restart would take the older basket of the cloud for the newer one.
  persist: ({ lastModifiedAt }) => ({ lastModifiedAt }),
  create: (set, get) => {
    // A write and its change in memory belong together: a reload between them would lose the change.
    // So an action awaited inside a transaction of its caller might wait for ever.
    const turns = new Turns();

    /**
     * The write comes first and gives the change, so that a failed one leaves memory as it was. Null
     * says that there was nothing to change.
     */
    const change = (write: () => Promise<Change | null>) =>
      turns.take(async () => {
        const changeItems = await write();
        if (!changeItems) return;
        const lastModifiedAt = nowIso();
        set((state) => ({ ...changeItems(state), lastModifiedAt }));
      });

    const addItems = (db: Database, newItems: readonly BasketItem[]) =>
      change(async () => {
        await db.transaction(async (tx) => {
          for (const item of newItems) await insertBasketItem(tx, item);
        });
        return ({ items }) => ({ items: [...items, ...newItems] });
      });

    return {
      items: [],
      lastModifiedAt: null,
      previewActive: false,
      sheetVisible: false,
      sheetFollows: false,

      hydrate: (db) =>
        turns.take(async () => {
          const items = await getResolvedBasketItems(db);
          set(withItems(items));
        }),
      add: async (db, args, sourceEntryId = null) => {
        const item = newItem(args, sourceEntryId);
        await addItems(db, [item]);
        return item.id;
      },
      addAll: (db, items) =>
        addItems(
          db,
          items.map(({ active, ...args }) => ({ ...newItem(args), active })),
        ),
      addEstimateItems: (db, estimate, tagId) =>
        addItems(
          db,
          estimateArgs(estimate, tagId).map((args) => newItem(args)),
        ),
      update: (db, id, args) =>
        change(async () => {
          const values = ownValues(args);
          await updateBasketItem(db, id, values);
          return ({ items }) => ({ items: withValues(items, id, values) });
        }),
      toggleActive: (db, id) =>
        change(async () => {
          const active = !get().items.find((item) => item.id === id)?.active;
          await setBasketItemActive(db, id, active);
          return ({ items }) => ({ items: withValues(items, id, { active }) });
        }),
      remove: (db, id) =>
        change(async () => {
          await deleteBasketItem(db, id);
          return without(id);
        }),
      logItem: (db, id, date) =>
        change(async () => {
          const item = get().items.find((candidate) => candidate.id === id);
          if (!item) return null;
          await db.transaction(async (tx) => {
            const { changes } = await deleteBasketItem(tx, id);
            if (changes > 0) await insertEntry(tx, toEntry(item, date));
          });
          return without(id);
        }),
      clear: (db) =>
        change(async () => {
          await clearBasketItems(db, "simulation");
          return () => ({ items: [], previewActive: false });
        }),

      receive: (db, rows, time) =>
        turns.take(async () => {
          if ((get().lastModifiedAt ?? "") >= time) return;
          await replaceBasketItems(db, "simulation", rows);
          const items = await getResolvedBasketItems(db);
          set((state) => ({ ...withItems(items)(state), lastModifiedAt: time }));
        }),
      setLastModifiedAt: (lastModifiedAt) => set({ lastModifiedAt }),
      togglePreview: () => set(({ previewActive }) => ({ previewActive: !previewActive })),
      setPreviewActive: (previewActive) => set({ previewActive }),
      openSheet: () => set({ sheetVisible: true, sheetFollows: false }),
      openSheetOnReturn: () => set({ sheetFollows: true }),
      closeSheet: () => set({ sheetVisible: false }),
    };
  },
});

function estimateArgs(estimate: AiEstimate, tag_id: string | null): BasketItemArgs[] {
  const foods = estimate.type === "food" ? [estimate] : estimate.ingredients;
  return foods.map((food) => {
    const pieces = ingredientPieces(food);
    return buildBasketArgsFromMacros({
      food_name: food.name,
      quantity: food.grams,
      totals: food,
      tag_id,
      pieces: pieces > 1 ? pieces : null,
    });
  });
}

function newItem(args: BasketItemArgs, source_entry_id: string | null = null): BasketItem {
  const { dish_id = null, dish_fraction = 1 } = args;
  return {
    ...ownValues(args),
    id: newId(),
    source_entry_id,
    active: true,
    dish_id,
    dish_fraction: dish_id ? dish_fraction : null,
  };
}

/** What an item holds itself, without its link to a dish. */
function ownValues({ dish_id, dish_fraction, ...values }: BasketItemArgs) {
  return { ...values, pieces: values.pieces ?? null, macro_mode: values.macro_mode ?? "per100" };
}

function toEntry(item: BasketItem, date: string): Parameters<typeof insertEntry>[1] {
  const { food_name, quantity, kcal, protein_g, fat_g, carbs_g, fiber_g, tag_id } = item;
  return {
    id: newId(),
    food_name,
    date,
    quantity,
    kcal,
    protein_g,
    fat_g,
    carbs_g,
    fiber_g,
    tag_id,
    pieces: item.pieces ?? 1,
    macro_mode: item.macro_mode,
  };
}

function without(id: string): Change {
  return (state) => withItems(state.items.filter((item) => item.id !== id))(state);
}

/** The preview ends with the last item: nothing would lead out of an empty one. */
function withItems(items: BasketItem[]): Change {
  return ({ previewActive }) => ({ items, previewActive: previewActive && items.length > 0 });
}

function withValues(
  items: readonly BasketItem[],
  id: string,
  values: Partial<BasketItem>,
): BasketItem[] {
  return items.map((item) => (item.id === id ? { ...item, ...values } : item));
}
