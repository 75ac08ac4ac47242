import { act, renderHook } from "@testing-library/react-native";
import { upsertManualEvent } from "@/db/tables/events";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { withDatabase } from "@/db/testing/withDatabase";
import { useProfileStore } from "@/diet/profile/useProfileStore";
import type { Database } from "@/platform/database/database.types";
import { unqueueAndReloadEvents } from "./unqueueAndReloadEvents";
import { useFuelPlanActivation } from "./useFuelPlanActivation";

let db: Database;
beforeEach(async () => {
  jest.useFakeTimers({ now: new Date("2026-06-06T10:00"), doNotFake: ["setImmediate"] });
  db = await openAppDatabase();
  useProfileStore.setState(useProfileStore.getInitialState());
});
afterEach(() => jest.useRealTimers());

const currentProfile = () => useProfileStore.getState().profile;
const loadProfile = () => useProfileStore.getState().load(db);

async function settle() {
  for (let round = 0; round < 6; round++) await act(() => new Promise(setImmediate));
}

function planRace(date: string) {
  return upsertManualEvent(db, {
    id: date,
    name: "Race",
    date,
    kind: "event",
    fuel_plan: true,
    fuel_tier: "long",
  });
}

async function follow() {
  const events: never[] = [];
  renderHook(() => useFuelPlanActivation(events), { wrapper: withDatabase(db) });
  await settle();
}

test("the next race doesn't cost the recovery from the last one", async () => {
  await useProfileStore.getState().update(db, {
    pre_event_active: true,
    pre_event_date: "2026-06-05",
    pre_event_tier: "ultra",
  });
  useProfileStore.setState(useProfileStore.getInitialState());
  await planRace("2026-06-08");
  await follow();
  expect(currentProfile().pre_event_active).toBe(false);

  await act(loadProfile);
  await settle();
  expect(currentProfile()).toMatchObject({
    pre_event_active: true,
    pre_event_date: "2026-06-08",
    pre_event_tier: "long",
    recovery_mode_active: true,
    recovery_start_date: "2026-06-06",
    recovery_end_date: "2026-06-15",
  });
});

test("a mode that the user ended stays off", async () => {
  await loadProfile();
  await planRace("2026-06-08");
  await follow();
  expect(currentProfile().pre_event_active).toBe(true);

  await unqueueAndReloadEvents(db, "2026-06-08", async () => {});
  await act(() => useProfileStore.getState().update(db, { pre_event_active: false }));
  await settle();
  expect(currentProfile().pre_event_active).toBe(false);
});
