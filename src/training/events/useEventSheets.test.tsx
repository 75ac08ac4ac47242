import { act, renderHook, waitFor } from "@testing-library/react-native";
import "@/i18n/i18n";
import { getEventById } from "@/db/tables/events";
import { addEvent } from "@/db/testing/addEvent";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { withDatabase } from "@/db/testing/withDatabase";
import { useProfileStore } from "@/diet/profile/useProfileStore";
import type { Database } from "@/platform/database/database.types";
import type { EventRecord } from "@/records/eventRecord";
import { shiftDay, todayISO } from "@/values/dates";
import { useEventSheets } from "./useEventSheets";

const tomorrow = shiftDay(todayISO(), 1);

/** An event tomorrow, which pre-event mode follows. */
async function openSheets(source: EventRecord["source"]) {
  const db = await openAppDatabase();
  await addEvent(db, { id: "race", source, date: tomorrow, fuel_tier: "long", fuel_plan: 1 });
  const mode = {
    pre_event_active: true,
    pre_event_date: tomorrow,
    pre_event_tier: "long",
  } as const;
  await useProfileStore.getState().update(db, mode);
  const event = await read(db);
  const { result } = renderHook(useEventSheets, { wrapper: withDatabase(db) });
  act(() => result.current.rowHandlers.onEdit(event));
  const save = (changes: Partial<EventRecord>) =>
    result.current.sheets.onSaveEvent({ ...event, ...changes });
  return { db, event, save, remove: () => result.current.rowHandlers.onDelete(event) };
}

async function read(db: Database): Promise<EventRecord> {
  return (await getEventById(db, "race")) as EventRecord;
}

const isModeOn = () => useProfileStore.getState().profile.pre_event_active;

test("a race from the platform stays its race, and only its fuelling changes", async () => {
  const { db, save } = await openSheets("intervals");
  await save({ name: "Mine", fuel_tier: "short", expected_min: 50 });
  expect(await read(db)).toMatchObject({
    source: "intervals",
    name: "Run",
    fuel_tier: "short",
    long_event: false,
    expected_min: 50,
  });
  expect(isModeOn()).toBe(true);
});

test("pre-event mode ends with the plan that it follows, also when that took two tries", async () => {
  const { db, save } = await openSheets("manual");
  const { update } = useProfileStore.getState();
  useProfileStore.setState({ update: () => Promise.reject(new Error("disk full")) });
  await expect(save({ fuel_plan: false })).rejects.toThrow("disk full");
  useProfileStore.setState({ update });
  await save({ fuel_plan: false });
  expect(await read(db)).toMatchObject({ fuel_plan: false });
  expect(isModeOn()).toBe(false);
});

test("pre-event mode ends when its event is deleted", async () => {
  const { db, remove } = await openSheets("manual");
  act(remove);
  await waitFor(() => expect(isModeOn()).toBe(false));
  expect(await read(db)).toBeNull();
});
