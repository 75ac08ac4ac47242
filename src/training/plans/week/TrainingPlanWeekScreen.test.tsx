import { act, fireEvent, screen } from "@testing-library/react-native";
import { endPlan, upsertWeek } from "@/db/tables/trainingPlans";
import { addSession } from "@/db/testing/addEvent";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { useProfileStore } from "@/diet/profile/useProfileStore";
import "@/i18n/i18n";
import { openScreens } from "@/shell/testing/openScreens";
import { getWeekStart, shiftDay, todayISO } from "@/values/dates";
import { addPlan } from "../testing/planRun";
import { TrainingPlanWeekScreen } from "./TrainingPlanWeekScreen";

interface Case {
  status?: "ok" | "failed";
  isSummarized?: boolean;
  /** The user has marked its session done. */
  isDone?: boolean;
  /** There is a later week already. */
  isFollowed?: boolean;
  isOver?: boolean;
  isEnded?: boolean;
  isOffline?: boolean;
  phase?: string;
  sport?: string;
}

test.each<[string, Case, string, string[]]>([
  ["a new week", {}, "Sync with intervals.icu", ["Summarize week", "Regenerate week"]],
  [
    "a new week without a connection",
    { isOffline: true },
    "Connect to intervals.icu",
    ["Summarize week", "Regenerate week"],
  ],
  [
    "a written week",
    { status: "ok", isSummarized: true },
    "Summarize again",
    ["Regenerate week", "Clear from intervals.icu"],
  ],
  [
    "a written week that is done",
    { status: "ok", isDone: true },
    "Summarize week",
    ["Regenerate week"],
  ],
  ["a refused week", { status: "failed" }, "Retry writing to intervals.icu", ["Summarize week"]],
  [
    "a refused week without a connection",
    { status: "failed", isOffline: true },
    "Connect to intervals.icu",
    ["Summarize week", "Regenerate week"],
  ],
  ["a week that is over", { isOver: true }, "Summarize week", []],
  [
    "a written week before the latest",
    { status: "ok", isFollowed: true },
    "Got it",
    ["Clear from intervals.icu"],
  ],
  ["a week of an ended plan", { status: "ok", isEnded: true }, "Got it", []],
])("%s offers what is due", async (_, week, main, more) => {
  await openWeek(week);
  const labels = screen.getAllByRole("button").map(({ props }) => props.accessibilityLabel);
  expect(labels.filter(Boolean)).toEqual([
    ...(main === "Got it" ? [] : ["Back"]),
    main,
    ...(more.length > 0 ? ["More actions"] : []),
  ]);
  if (more.length === 0) return;
  fireEvent.press(screen.getByRole("button", { name: "More actions" }));
  await act(() => jest.advanceTimersByTimeAsync(50));
  for (const item of more) screen.getByText(item);
  const clear = "Clear from intervals.icu";
  expect(screen.queryByText(clear) !== null).toBe(more.includes(clear));
});

test("what only another version of the app knows keeps its own word", async () => {
  await openWeek({ phase: "constructor", sport: "rowing" });
  screen.getByText("constructor");
  screen.getByText(/^rowing/);
});

/** Opens a week with one session, today's or last week's. */
async function openWeek({
  status,
  isOver,
  isOffline,
  phase = "build",
  sport = "run",
  ...week
}: Case) {
  const db = await openAppDatabase();
  useProfileStore.setState(useProfileStore.getInitialState());
  const account = { intervals_icu_api_key: "key", intervals_icu_athlete_id: "i1" };
  if (!isOffline) await useProfileStore.getState().update(db, account);

  const date = isOver ? shiftDay(todayISO(), -7) : todayISO();
  const monday = getWeekStart(date);
  await addPlan(db, { start_date: monday });
  const session = {
    sport,
    date,
    externalId: "p-w1-0",
    eventId: status === "ok" ? "7" : null,
  };
  const stored = { version: 1, intervals_status: status ?? "not_synced", sessions: [session] };
  const summary = { weekStart: monday, generatedAt: "" };
  await upsertWeek(db, {
    ...{ id: "w", plan_id: "p", week_index: 1, phase: phase as "build", week_start: monday },
    sessions_json: JSON.stringify(stored),
    summary_json: week.isSummarized ? JSON.stringify(summary) : null,
  });
  if (week.isDone) {
    const workout = { source: "intervals", intervals_id: "7", date } as const;
    await addSession(db, "intervals:7", { manualDone: true }, workout);
  }
  if (week.isFollowed) {
    const week_start = shiftDay(monday, 7);
    await upsertWeek(db, { id: "next", plan_id: "p", week_index: 2, phase: "build", week_start });
  }
  if (week.isEnded) await endPlan(db, "p");
  await openScreens(db, { "training-plan-week": TrainingPlanWeekScreen }, [
    "/training-plan-week?planId=p&weekId=w",
  ]);
  await act(() => jest.advanceTimersByTimeAsync(50));
}
