import { upcomingPlanEventIds } from "../lifecycle/removePlanWorkouts";
import { nextWeekIndex } from "../periodization/nextWeekIndex";
import type { StoredSession, StoredWeek } from "../stored/storedWeek";
import {
  canGenerateNext,
  needsSummaryGate,
  nextWeekUnlockDate,
  planCta,
  weekToWrite,
} from "./nextWeekGates";
import { canSyncWeek, isWeekSynced } from "./weekState";

const stored = (content: Partial<StoredWeek>) =>
  JSON.stringify({ version: 1, sessions: [], ...content });
const session = (date: string, eventId: string | null) =>
  ({ date, eventId, externalId: date }) as StoredSession;

const SUNDAY = "2026-01-18";
const week = (sessions_json: string | null = null, generatedAt?: string) => ({
  week_index: 2,
  week_start: "2026-01-12",
  sessions_json,
  summary_json: generatedAt === undefined ? null : JSON.stringify({ weekStart: "?", generatedAt }),
});

test.each([
  ["no week", [], false, null],
  ["a week without a summary", [week(stored({}))], true, SUNDAY],
  ["a week that can't be read", [week("?")], true, SUNDAY],
  // Half past midnight on Sunday in Warsaw.
  ["a summary of its last day", [week(null, "2026-01-17T23:30:00.000Z")], false, SUNDAY],
  ["a summary of the day before", [week(null, "2026-01-17T22:30:00.000Z")], true, SUNDAY],
  ["a summary of unknown age", [week(null, "")], false, SUNDAY],
  ["an empty week", [week(stored({ empty: true }))], false, SUNDAY],
])("after %s", (_, weeks, needsSummary, unlockDate) => {
  expect(needsSummaryGate(weeks)).toBe(needsSummary);
  expect(canGenerateNext(weeks, false)).toBe(!needsSummary);
  expect(canGenerateNext(weeks, true)).toBe(true);
  expect(nextWeekUnlockDate(weeks, "2026-01-17")).toBe(unlockDate);
  expect(nextWeekUnlockDate(weeks, SUNDAY)).toBeNull();
});

test("a failed write is retried before anything is generated, unless intervals.icu is gone", () => {
  const failed = week(stored({ intervals_status: "failed" }));
  const later = { ...week(stored({})), week_index: 3 };
  expect(weekToWrite([failed, later], true)).toBe(failed);
  expect(weekToWrite([failed, later], false)).toBeNull();
  expect(weekToWrite([later], true)).toBeNull();

  // The plan has yet to hear of its second week.
  const plan = { start_date: "2026-01-07", current_week: 1 };
  expect(nextWeekIndex(plan, [week(stored({}))], "2026-01-08")).toBe(3);
  expect(nextWeekIndex(plan, [week(stored({}))], "2026-02-01")).toBe(4);

  const state = { generateEnabled: false, retryPending: true, busy: null };
  expect(planCta(state)).toEqual({ main: "retry", mainDisabled: false });
  expect(planCta({ ...state, busy: "sync" }).mainDisabled).toBe(true);
  expect(planCta({ ...state, retryPending: false })).toEqual({
    main: "generate",
    mainDisabled: true,
  });
});

test.each<[string, Partial<StoredWeek>, [synced: boolean, canSync: boolean, canClear: boolean]]>([
  ["written", { sessions: [session("2026-01-16", "5")] }, [true, false, true]],
  [
    "half written",
    { sessions: [session("2026-01-15", "5"), session(SUNDAY, null)] },
    [true, true, true],
  ],
  [
    "over",
    { sessions: [session("2026-01-14", "5"), session("2026-01-13", null)] },
    [true, false, false],
  ],
  ["never written", { sessions: [session("2026-01-15", null)] }, [false, true, false]],
  ["emptied", { pending_delete_event_ids: ["5"] }, [false, false, true]],
])("a week that is %s", (_, content, [synced, canSync, canClear]) => {
  const row = week(stored({ intervals_status: "ok", ...content }));
  expect(isWeekSynced(row)).toBe(synced);
  expect(canSyncWeek(row, "2026-01-15")).toBe(canSync);
  expect(upcomingPlanEventIds([row], "2026-01-15").length > 0).toBe(canClear);
});
