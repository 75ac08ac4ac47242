import { act, renderHook, waitFor } from "@testing-library/react-native";
import "@/i18n/i18n";
import { getEntryById } from "@/db/tables/entries";
import { getEventById } from "@/db/tables/events";
import { addSession } from "@/db/testing/addEvent";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { withDatabase } from "@/db/testing/withDatabase";
import type { EventRecord } from "@/records/eventRecord";
import type { SessionMetrics } from "@/records/sessionMetrics";
import { useSessionSheets } from "./useSessionSheets";

async function openSheets(metrics: SessionMetrics = {}, source: EventRecord["source"] = "manual") {
  const db = await openAppDatabase();
  await addSession(db, "s", metrics, { source });
  const { result } = renderHook(useSessionSheets, { wrapper: withDatabase(db) });
  const toggleDone = async () => {
    const session = (await getEventById(db, "s")) as EventRecord;
    act(() => result.current.rowHandlers.onToggleDone(session));
  };
  const burnedKcal = async () => {
    const entry = await getEntryById(db, "session-done:s");
    return entry && !entry.deleted_at ? entry.kcal : null;
  };
  return { db, result, toggleDone, burnedKcal };
}

test("a session with an estimate is done, and undone, at a touch", async () => {
  const { toggleDone, burnedKcal } = await openSheets({ estKcalOverride: 600 });
  await toggleDone();
  await waitFor(async () => expect(await burnedKcal()).toBe(600));
  await toggleDone();
  await waitFor(async () => expect(await burnedKcal()).toBeNull());
});

test("without one, what it burned is asked for, and stored with the mark or not at all", async () => {
  const { db, result, toggleDone, burnedKcal } = await openSheets();
  await toggleDone();
  const { sheetEstimateSession, estimateForDone, onSaveEstimate } = result.current.sheets;
  expect([sheetEstimateSession?.id, estimateForDone]).toEqual(["s", true]);
  expect(await burnedKcal()).toBeNull();

  await db.exec(
    `CREATE TRIGGER full BEFORE INSERT ON entries BEGIN SELECT RAISE(ABORT, 'full'); END`,
  );
  await expect(onSaveEstimate("s", 500, null)).rejects.toThrow("full");
  expect((await getEventById(db, "s"))?.event_json).toBe("{}");
  await db.exec("DROP TRIGGER full");
  await onSaveEstimate("s", 500, null);
  expect(await burnedKcal()).toBe(500);
});

test.each(["manual", "intervals"] as const)("a %s session has its own form", async (source) => {
  const { result } = await openSheets({}, source);
  act(() => result.current.editStored("s"));
  const openForms = () => {
    const { sheetSession, sheetEstimateSession, estimateForDone } = result.current.sheets;
    return {
      manual: sheetSession !== "closed",
      intervals: sheetEstimateSession !== null,
      estimateForDone,
    };
  };
  await waitFor(() =>
    expect(openForms()).toEqual({
      manual: source === "manual",
      intervals: source === "intervals",
      estimateForDone: false,
    }),
  );
});
