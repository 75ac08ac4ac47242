import { renderHook } from "@testing-library/react-native";
import { ensureInternalReminders, updateReminderRow } from "@/db/tables/reminders";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { useDeficitPhasesStore } from "@/diet/cut/useDeficitPhasesStore";
import { useProfileStore } from "@/diet/profile/useProfileStore";
import { changeLanguage, i18n } from "@/i18n/i18n";
import { setAppState } from "@/platform/appState.memory";
import type { Database } from "@/platform/database/database.types";
import {
  notifications,
  setNotificationPermission,
} from "@/platform/notifications/notifications.memory";
import { INTERNAL_CUT_NUDGE_ID } from "@/records/reminder";
import { syncCutNudgeReminder } from "./syncCutNudgeReminder";
import { useCutNudgeReminderSync } from "./useCutNudgeReminderSync";
import { useCutNudgeStore } from "./useCutNudgeStore";
import { useReminderStore } from "./useReminderStore";

let db: Database;

/** A cut of 12 weeks with a break every 4, started ten days ago. */
beforeEach(async () => {
  jest.useFakeTimers({ now: new Date("2026-05-14T10:00") });
  setNotificationPermission(true);
  db = await openAppDatabase();
  await ensureInternalReminders(db);
  await useProfileStore.getState().load(db, { force: true });
  const { profile, update } = useProfileStore.getState();
  await useDeficitPhasesStore.getState().start(db, 400, "2026-05-04", profile);
  await update(db, { deficit_kcal: 400 });
});
afterEach(() => jest.useRealTimers());

async function scheduled() {
  return (await notifications.scheduled()).map(({ identifier, content, trigger }) => {
    const time = trigger?.type === "date" ? new Date(trigger.timeMs).toString().slice(4, 21) : "";
    return `${identifier} ${time} ${content.body.slice(0, 12)}`;
  });
}

const breakOn = (time: string) => [`reminder-internal-cut-nudge ${time} You've been `];
const endOn = (time: string) => [`reminder-internal-cut-nudge ${time} Your planned`];

test("suggests the next break, then the end, at the time of the built-in reminder", async () => {
  await syncCutNudgeReminder(db);
  expect(await scheduled()).toEqual(breakOn("Jun 01 2026 09:00"));

  await updateReminderRow(db, INTERNAL_CUT_NUDGE_ID, { hour: 7, minute: 30 });
  const cutId = useDeficitPhasesStore.getState().phases[0]?.cut_id ?? "";
  useCutNudgeStore.getState().dismiss(cutId, "break");
  useCutNudgeStore.getState().dismiss(cutId, "break");
  expect(useCutNudgeStore.getState()).toMatchObject({
    dismissed: [`${cutId}:break`],
    hydrated: true,
  });
  await syncCutNudgeReminder(db);
  expect(await scheduled()).toEqual(endOn("Jul 27 2026 07:30"));

  // Due today but too late: it comes on the next morning on which the app is opened in time.
  jest.setSystemTime(new Date("2026-07-28T10:00"));
  await syncCutNudgeReminder(db);
  expect(await scheduled()).toEqual([]);
  jest.setSystemTime(new Date("2026-07-29T07:00"));
  await syncCutNudgeReminder(db);
  expect(await scheduled()).toEqual(endOn("Jul 29 2026 07:30"));

  setNotificationPermission(false, true);
  await syncCutNudgeReminder(db);
  expect(await scheduled()).toEqual([]);
  setNotificationPermission(true);
  await updateReminderRow(db, INTERNAL_CUT_NUDGE_ID, { enabled: false });
  await syncCutNudgeReminder(db);
  expect(await scheduled()).toEqual([]);
});

test("stays silent when it is switched off while its suggestion is being scheduled", async () => {
  await useReminderStore.getState().hydrate(db);
  let permit = (_isPermitted: boolean) => {};
  const asked = new Promise<boolean>((resolve) => {
    permit = resolve;
  });
  jest.spyOn(notifications, "isPermitted").mockReturnValueOnce(asked);
  const syncing = syncCutNudgeReminder(db);
  await jest.advanceTimersByTimeAsync(0);
  const switching = useReminderStore
    .getState()
    .setReminderEnabled(db, INTERNAL_CUT_NUDGE_ID, false);
  await jest.advanceTimersByTimeAsync(0);
  permit(true);
  await Promise.all([syncing, switching]);
  expect(await scheduled()).toEqual([]);
});

test("follows every change once things have settled, and goes on after a failed run", async () => {
  const cancel = jest.spyOn(notifications, "cancel").mockRejectedValueOnce(new Error("Busy"));
  jest.spyOn(console, "warn").mockImplementationOnce(() => {});
  const hook = renderHook(() => useCutNudgeReminderSync(db));
  await jest.advanceTimersByTimeAsync(500);
  expect(await scheduled()).toEqual([]);

  const changes = [
    () => useDeficitPhasesStore.setState({}),
    () => useProfileStore.setState({}),
    () => useCutNudgeStore.setState({}),
    () => useReminderStore.setState({}),
    () => void changeLanguage("pl"),
    () => {
      setAppState("background");
      setAppState("active");
    },
  ];
  for (const change of changes) {
    cancel.mockClear();
    for (let count = 0; count < 3; count++) {
      change();
      await jest.advanceTimersByTimeAsync(400);
    }
    expect(cancel).not.toHaveBeenCalled();
    await jest.advanceTimersByTimeAsync(100);
    expect(cancel).toHaveBeenCalledTimes(1);
  }
  const text = i18n.t("cutPhase.nudgeBreak", { lng: "pl" });
  expect(await notifications.scheduled()).toMatchObject([{ content: { body: text } }]);

  useProfileStore.setState({});
  hook.unmount();
  cancel.mockClear();
  await changeLanguage("en");
  await jest.advanceTimersByTimeAsync(1000);
  expect(cancel).not.toHaveBeenCalled();
});
