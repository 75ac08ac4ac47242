import type { ReminderNotificationId } from "@/notifications/schedule/reminderNotifications";
import { createPersistedStore } from "@/platform/storage/createPersistedStore";
import { isFiniteNumber } from "@/values/numbers";

export type Basket = "reminders" | "updates" | "system";

interface BasketRules {
  titleKey: `notificationCenter.basket.${Basket}`;
  /** What a tap on an entry does: open its route, show its full text, or nothing. */
  behavior: "action" | "detail" | "info";
  /** The most entries the basket keeps; the oldest go first. */
  cap: number;
  keepOnClearByDefault: boolean;
  /** When an entry counts as read: once tapped, once opened, or as soon as the centre is shown. */
  readOn: "tap" | "open" | "view";
}

export const BASKETS: Record<Basket, BasketRules> = {
  reminders: {
    titleKey: "notificationCenter.basket.reminders",
    behavior: "action",
    cap: 50,
    keepOnClearByDefault: false,
    readOn: "tap",
  },
  updates: {
    titleKey: "notificationCenter.basket.updates",
    behavior: "detail",
    cap: 5,
    keepOnClearByDefault: true,
    readOn: "open",
  },
  system: {
    titleKey: "notificationCenter.basket.system",
    behavior: "info",
    cap: 30,
    keepOnClearByDefault: false,
    readOn: "view",
  },
};

export const BASKET_ORDER: readonly Basket[] = ["reminders", "updates", "system"];

export type NotificationRoute = string | { pathname: string };

export interface NotificationEntry {
  id: string;
  basket: Basket;
  title: string;
  body: string;
  /** When it happened, in milliseconds. */
  createdAt: number;
  read: boolean;
  route?: NotificationRoute;
  /** An entry whose key is already held is not added again. */
  dedupeKey: string;
}

/** A notification that rings shortly and gets its entry once it has. */
export interface PendingFire {
  /** Scheduling it again puts it off. */
  identifier: ReminderNotificationId;
  reminderId: string;
  fireAt: number;
  title: string;
  body: string;
}

interface NotificationFields {
  /** Newest first. */
  entries: NotificationEntry[];
  /** Up to when the firings of each reminder are in the centre, or are not wanted there. */
  reminderWatermarks: Record<string, number>;
  pendingFires: PendingFire[];
}

interface NotificationState extends NotificationFields {
  addMany: (entries: readonly NotificationEntry[]) => void;
  markRead: (id: string) => void;
  markAllRead: () => void;
  /** Does nothing for a basket whose entries are read one by one. */
  markBasketViewed: (basket: Basket) => void;
  clearBaskets: (baskets: readonly Basket[]) => void;
  setReminderWatermark: (reminderId: string, timeMs: number) => void;
  clearReminderWatermark: (reminderId: string) => void;
  /** Forgets the reminder's watermark and its pending fires; its entries stay. */
  removeReminder: (reminderId: string) => void;
  /** Forgets the watermarks of all other reminders. Only for a restored store. */
  pruneWatermarks: (reminderIds: readonly string[]) => void;
  /** In place of the same notification's fire, unless that has rung by now. */
  addPendingFire: (fire: PendingFire) => void;
  /** Forgets the fires of notifications that were cancelled. */
  removePendingFires: (identifiers: readonly ReminderNotificationId[]) => void;
  /** Takes out the fires that are due. Only for a restored store. */
  consumeDueFires: (nowMs: number) => PendingFire[];
}

/** What the app has told the user. */
export const useNotificationStore = createPersistedStore<NotificationState>({
  key: "fenmora-notifications",
  accept: {
    entries: everyItem<NotificationEntry>(
      ({ basket = "", createdAt }) => basket in BASKETS && isFiniteNumber(createdAt),
    ),
    pendingFires: everyItem<PendingFire>(({ fireAt }) => isFiniteNumber(fireAt)),
  },
  create: (set, get) => ({
    entries: [],
    reminderWatermarks: {},
    pendingFires: [],

    addMany: (added) => {
      if (added.length > 0) set(({ entries }) => ({ entries: mergeEntries(entries, added) }));
    },
    markRead: (id) => set(readWhere((entry) => entry.id === id)),
    markAllRead: () => set(readWhere(() => true)),
    markBasketViewed: (basket) => {
      if (BASKETS[basket].readOn === "view") set(readWhere((entry) => entry.basket === basket));
    },
    clearBaskets: (baskets) =>
      set(({ entries }) => ({
        entries: entries.filter((entry) => !baskets.includes(entry.basket)),
      })),

    setReminderWatermark: (reminderId, timeMs) =>
      set(({ reminderWatermarks }) => ({
        reminderWatermarks: { ...reminderWatermarks, [reminderId]: timeMs },
      })),
    clearReminderWatermark: (reminderId) => set(keepWatermarks((id) => id !== reminderId)),
    removeReminder: (reminderId) =>
      set((state) => ({
        ...keepWatermarks((id) => id !== reminderId)(state),
        pendingFires: state.pendingFires.filter((fire) => fire.reminderId !== reminderId),
      })),
    pruneWatermarks: (reminderIds) => {
      const held = Object.keys(get().reminderWatermarks);
      if (held.some((id) => !reminderIds.includes(id))) {
        set(keepWatermarks((id) => reminderIds.includes(id)));
      }
    },

    addPendingFire: (added) =>
      set(({ pendingFires }) => ({
        pendingFires: [
          ...pendingFires.filter(
            (fire) => fire.identifier !== added.identifier || fire.fireAt <= Date.now(),
          ),
          added,
        ],
      })),
    removePendingFires: (identifiers) =>
      set(({ pendingFires }) => ({
        pendingFires: pendingFires.filter((fire) => !identifiers.includes(fire.identifier)),
      })),
    consumeDueFires: (nowMs) => {
      const due = get().pendingFires.filter((fire) => fire.fireAt <= nowMs);
      if (due.length > 0) {
        set(({ pendingFires }) => ({
          pendingFires: pendingFires.filter((fire) => fire.fireAt > nowMs),
        }));
      }
      return due;
    },
  }),
});

function everyItem<Item>(isSound: (item: Partial<Item>) => boolean) {
  return (stored: unknown) =>
    (stored as (Partial<Item> | null)[]).every((item) => isSound(item ?? {}));
}

export function selectHasUnread({ entries }: NotificationFields): boolean {
  return entries.some((entry) => !entry.read);
}

/** The baskets that hold anything, in their fixed order. */
export function selectEntriesByBasket(
  entries: readonly NotificationEntry[],
): { basket: Basket; entries: NotificationEntry[] }[] {
  return BASKET_ORDER.map((basket) => ({
    basket,
    entries: entries.filter((entry) => entry.basket === basket),
  })).filter((group) => group.entries.length > 0);
}

function mergeEntries(
  held: readonly NotificationEntry[],
  added: readonly NotificationEntry[],
): NotificationEntry[] {
  const keys = new Set(held.map((entry) => entry.dedupeKey));
  const fresh = added.filter(({ dedupeKey }) => !keys.has(dedupeKey) && keys.add(dedupeKey));
  const counts: Record<Basket, number> = { reminders: 0, updates: 0, system: 0 };
  return [...held, ...fresh]
    .sort((a, b) => b.createdAt - a.createdAt)
    .filter(({ basket }) => ++counts[basket] <= BASKETS[basket].cap);
}

function readWhere(isMeant: (entry: NotificationEntry) => boolean) {
  return ({ entries }: NotificationFields) => ({
    entries: entries.map((entry) => (isMeant(entry) ? { ...entry, read: true } : entry)),
  });
}

function keepWatermarks(isKept: (reminderId: string) => boolean) {
  return ({ reminderWatermarks }: NotificationFields) => ({
    reminderWatermarks: Object.fromEntries(
      Object.entries(reminderWatermarks).filter(([id]) => isKept(id)),
    ),
  });
}
