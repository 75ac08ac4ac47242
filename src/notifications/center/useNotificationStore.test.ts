import { keyValueStorage } from "@/platform/storage/keyValueStorage";
import { pushSystemNotice } from "./pushSystemNotice";
import {
  type Basket,
  type NotificationEntry,
  type PendingFire,
  selectEntriesByBasket,
  selectHasUnread,
  useNotificationStore,
} from "./useNotificationStore";

const center = () => useNotificationStore.getState();
const idsOf = (entries: readonly NotificationEntry[]) => entries.map((entry) => entry.id);

const entry = (id: string, createdAt: number, basket: Basket = "reminders"): NotificationEntry => ({
  id,
  basket,
  title: "Fenmora",
  body: "",
  createdAt,
  read: false,
  dedupeKey: id,
});

beforeEach(async () => {
  await useNotificationStore.restored;
  useNotificationStore.setState({ entries: [], reminderWatermarks: {}, pendingFires: [] });
});

test("each basket keeps its newest entries, and an entry is added once", () => {
  const updates = [1, 2, 3, 4, 5].map((n) => entry(`update${n}`, n, "updates"));
  center().addMany([entry("held", 10), ...updates]);
  center().markRead("held");
  center().addMany([
    entry("held", 99),
    ...Array.from({ length: 60 }, (_, n) => entry(`r${n}`, n + 11)),
    entry("twice", 200),
    entry("twice", 1),
    entry("update6", 6, "updates"),
    entry("update0", 0, "updates"),
  ]);

  const [reminders, newestUpdates] = selectEntriesByBasket(center().entries);
  expect(reminders?.entries).toHaveLength(50);
  expect(idsOf(reminders?.entries ?? []).slice(0, 2)).toEqual(["twice", "r59"]);
  expect(idsOf(newestUpdates?.entries ?? []).join()).toBe(
    "update6,update5,update4,update3,update2",
  );

  center().clearBaskets(["reminders", "system"]);
  center().addMany([entry("b", 7), entry("a", 7), entry("c", 8)]);
  center().markRead("a");
  center().addMany([entry("a", 7)]);
  expect(idsOf(center().entries).slice(0, 3)).toEqual(["c", "b", "a"]);
  expect(center().entries[2]?.read).toBe(true);
});

test("only notices of the app itself are read by being shown", () => {
  center().addMany([entry("r", 1), entry("u", 2, "updates")]);
  pushSystemNotice("Automatic backup", "", { pathname: "/settings" }, 3);
  pushSystemNotice("Automatic backup", "", undefined, 3);
  expect(center().entries).toHaveLength(4);

  for (const basket of ["reminders", "updates", "system"] as const) {
    center().markBasketViewed(basket);
  }
  expect(idsOf(center().entries.filter((held) => !held.read))).toEqual(["u", "r"]);
  center().markAllRead();
  expect(selectHasUnread(center())).toBe(false);
});

test("a notification has one fire to come, which is taken out once it is due", () => {
  jest.useFakeTimers({ now: 0 });
  const fire = (name: string, fireAt: number): PendingFire => ({
    identifier: `reminder-${name}`,
    reminderId: name.slice(0, 1),
    fireAt,
    title: "",
    body: "",
  });
  center().addPendingFire(fire("a-fire", 5));
  center().addPendingFire(fire("a-snooze", 10));
  center().addPendingFire(fire("a-fire", 11));
  center().addPendingFire(fire("c-fire", 1));
  center().removeReminder("c");
  jest.setSystemTime(10);
  center().addPendingFire(fire("a-snooze", 20));
  expect(center().consumeDueFires(10)).toEqual([fire("a-snooze", 10)]);
  expect(center().consumeDueFires(10)).toEqual([]);
  expect(center().pendingFires).toEqual([fire("a-fire", 11), fire("a-snooze", 20)]);
  jest.useRealTimers();
});

test("only the watermarks of known reminders are kept", () => {
  for (const id of ["a", "b"]) center().setReminderWatermark(id, 10);
  center().pruneWatermarks(["b"]);
  expect(center().reminderWatermarks).toEqual({ b: 10 });
});

test("what was told survives a restart", async () => {
  center().addMany([entry("kept", 1)]);
  center().setReminderWatermark("a", 2);
  await new Promise((resolve) => setTimeout(resolve));
  const stored = JSON.parse((await keyValueStorage.get("fenmora-notifications")) ?? "");
  expect(stored).toEqual({
    state: { entries: [entry("kept", 1)], reminderWatermarks: { a: 2 }, pendingFires: [] },
    version: 0,
  });
});

test("a damaged list is left out, and the rest restored", async () => {
  const state = {
    entries: [{ basket: "gone" }],
    pendingFires: [null],
    reminderWatermarks: { a: 2 },
  };
  await keyValueStorage.set("fenmora-notifications", JSON.stringify({ state }));
  let reopened = useNotificationStore;
  jest.isolateModules(() => {
    jest.doMock("@/platform/storage/keyValueStorage", () => ({ keyValueStorage }));
    reopened = require("./useNotificationStore").useNotificationStore;
  });
  await reopened.restored;
  expect(reopened.getState()).toMatchObject({ ...state, entries: [], pendingFires: [] });
});
