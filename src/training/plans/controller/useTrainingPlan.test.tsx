import { act } from "@testing-library/react-native";
import { router } from "expo-router";
import { AiProviderError } from "@/ai/providers/AiProviderError";
import { generateTextWithProvider } from "@/ai/providers/generateTextWithProvider";
import { insertAiProvider } from "@/db/tables/aiProviders";
import { endPlan, getPlan } from "@/db/tables/trainingPlans";
import { addEvent } from "@/db/testing/addEvent";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { useProfileStore } from "@/diet/profile/useProfileStore";
import "@/i18n/i18n";
import type { Database } from "@/platform/database/database.types";
import { openScreens } from "@/shell/testing/openScreens";
import { requestIntervals } from "@/training/intervals/api/requestIntervals";
import { useConfirmStore } from "@/ui/overlays/confirm";
import { getWeekStart, shiftDay, todayISO } from "@/values/dates";
import { FakePlatform } from "../testing/fakePlatform";
import { addPlan, coachReply } from "../testing/planRun";
import type { TrainingPlanController } from "./planController.types";
import { useTrainingPlan } from "./useTrainingPlan";
import { useTrainingRunStore } from "./useTrainingRunStore";

jest.mock("@/ai/providers/generateTextWithProvider");
jest.mock("@/training/intervals/api/requestIntervals", () => ({
  ...jest.requireActual("@/training/intervals/api/requestIntervals"),
  requestIntervals: jest.fn(),
}));
const askAi = jest.mocked(generateTextWithProvider);

let db: Database;
let platform: FakePlatform;
/** As the plan's screen and that of a week have it. */
let plan: TrainingPlanController;
let week: TrainingPlanController;

/** What the plan's screen told of it, one after another. */
let shown: unknown[];

const PlanScreen = () => {
  plan = useTrainingPlan();
  if (plan.loaded && shown.at(-1) !== plan.plan?.status) shown.push(plan.plan?.status);
  return null;
};
const WeekScreen = () => {
  week = useTrainingPlan("p");
  return null;
};

beforeEach(async () => {
  jest.spyOn(console, "warn").mockImplementation();
  db = await openAppDatabase();
  await addPlan(db, { start_date: todayISO() });
  await insertAiProvider(db, {
    ...{ id: "ai", type: "openai", label: "Mine" },
    ...{ api_key: "sk-secret-key", base_url: null },
  });
  useProfileStore.setState(useProfileStore.getInitialState());
  await useProfileStore
    .getState()
    .update(db, { intervals_icu_api_key: "key", intervals_icu_athlete_id: "i1" });
  shown = [];
  platform = new FakePlatform();
  jest.mocked(requestIntervals).mockImplementation(platform.answer);
  askAi.mockReset().mockResolvedValue(coachReply(todayISO()));
});

const open = (...links: string[]) =>
  openScreens(db, { "training-plan": PlanScreen, "training-plan-week": WeekScreen }, links);
async function until(isDone: () => boolean) {
  do await act(() => jest.advanceTimersByTimeAsync(10));
  while (!isDone());
}

async function result<Value>(work: () => Promise<Value>): Promise<Value> {
  let answer: { value: Value } | undefined;
  await act(async () => void work().then((value) => (answer = { value })));
  await until(() => answer !== undefined);
  return (answer as { value: Value }).value;
}

test("of two runs started at once one goes ahead, and both screens see what it did", async () => {
  await open("/training-plan", "/training-plan-week");
  const both = () => Promise.all([week.generate(), plan.generate()]);
  expect(await result(both)).toEqual([true, false]);
  expect(askAi).toHaveBeenCalledTimes(1);
  expect([week.busy, week.alert, week.weeks.length]).toEqual([null, null, 1]);

  await act(async () => router.back());
  await until(() => plan.weeks.length === 1);
  expect(await result(() => plan.summarize(""))).toBe(true);
});

test("a cancelled run ends without a word, and makes room for the next", async () => {
  askAi.mockImplementationOnce(async (_provider, _task, _system, _input, signal) => {
    useTrainingRunStore.getState().cancel?.();
    throw new Error(signal?.aborted ? "Aborted" : "Nothing has told the service");
  });
  await open("/training-plan");
  expect(await result(() => plan.generate())).toBe(false);
  expect([plan.busy, plan.alert, plan.weeks]).toEqual([null, null, []]);
  expect(await result(() => plan.generate())).toBe(true);
});

test("a refused write waits to be repeated, but not after a sync", async () => {
  await open("/training-plan");
  await result(() => plan.generate());
  platform.refusals = { bulk: 503 };
  expect(await result(() => plan.syncWeek(1))).toBe(false);
  expect(plan.alert?.message).toContain("try Sync again");
  expect([plan.retryable, plan.unwritten]).toEqual([null, null]);

  platform.refusals = {};
  expect(await result(() => plan.syncWeek(1))).toBe(true);
  await act(async () => plan.clearAlert());
  platform.refusals = { bulk: 503 };
  expect(await result(() => plan.regenerate(1, "  "))).toBe(true);
  expect(plan.retryable).toContain(
    "no new AI request is needed.\n\nintervals.icu request failed: 503",
  );
  expect([plan.alert, plan.unwritten?.week_index, plan.showGateSwitch]).toEqual([null, 1, false]);

  const connect = (intervals_icu_api_key: string | null) =>
    act(() => useProfileStore.getState().update(db, { intervals_icu_api_key }));
  await connect(null);
  expect([plan.unwritten, plan.showGateSwitch]).toEqual([null, true]);
  await connect("key");

  platform.refusals = {};
  askAi.mockClear();
  await act(async () => router.push("/training-plan-week"));
  await until(() => week.unwritten !== null);
  expect(await result(() => week.generate())).toBe(true);
  await act(async () => router.back());
  await until(() => plan.unwritten === null);
  expect([plan.retryable, plan.unwritten, askAi.mock.calls]).toEqual([null, null, []]);
});

test("a plan moves with its race until it ends", async () => {
  const inWeeks = (weeks: number) => shiftDay(getWeekStart(todayISO()), 7 * weeks);
  await addEvent(db, { id: "race", date: inWeeks(10) });
  await db.run(
    "UPDATE training_plans SET target_event_id = 'race', event_date = ?, total_weeks = 9",
    [inWeeks(8)],
  );
  await open("/training-plan");
  await until(() => plan.position?.total === 11);
  const moveRace = (weeks: number) => db.run("UPDATE events SET date = ?", [inWeeks(weeks)]);
  await act(async () => void (await moveRace(12)));
  await until(() => plan.position?.total === 13);

  await endPlan(db, "p");
  await act(async () => void (await moveRace(60)));
  await until(() => plan.event?.date === inWeeks(60));
  expect(await getPlan(db, "p")).toMatchObject({ event_date: inWeeks(12), total_weeks: 13 });
});

test("what an AI service says of a failure is told without the key", async () => {
  askAi.mockRejectedValue(new AiProviderError("unauthorized", "Bad key sk-secret-key"));
  await open("/training-plan");
  expect(await result(() => plan.generate())).toBe(false);
  expect(plan.alert?.message).toMatch(/rejected.*\n\nBad key \[redacted\]$/);
});

test.each([
  ["leaves the screen, which shows it as it was until then", {}, "/", ["active"]],
  [
    "keeps it in sight when its workouts could not be removed",
    { "bulk-delete": 503 },
    "/training-plan",
    ["active", "ended"],
  ],
])("ending a plan %s", async (_, refusals, path, statuses) => {
  const app = await open("/training-plan");
  await result(() => plan.generate());
  await result(() => plan.syncWeek(1));
  platform.refusals = refusals;
  const confirmed = () => {
    const ending = plan.endCurrentPlan();
    useConfirmStore.getState()._settle(true, true);
    return ending;
  };
  await result(confirmed);
  expect((await getPlan(db, "p"))?.status).toBe("ended");
  expect([app.getPathname(), shown]).toEqual([path, statuses]);
  expect(plan.alert?.title).toBe(path === "/" ? undefined : "End plan");
});

test("files that lie on another phone are not taken for files of a wrong kind", async () => {
  const names = ["loop.gpx", "notes.txt", "book.pdf"];
  await db.run("UPDATE training_plans SET attachments_json = ?", [
    JSON.stringify(names.map((name) => ({ name, mime: "", size: 1 }))),
  ]);
  await open("/training-plan");
  await result(() => plan.generate());
  expect(plan.notice).toEqual([
    "1 attachment couldn't be used (PDFs are not supported yet).",
    "2 attachments are not on this device and were left out.",
  ]);
});
