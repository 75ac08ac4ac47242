import { act } from "@testing-library/react-native";
import { endPlan, getPlan, upsertWeek } from "@/db/tables/trainingPlans";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { useProfileStore } from "@/diet/profile/useProfileStore";
import "@/i18n/i18n";
import { openScreens } from "@/shell/testing/openScreens";
import { requestIntervals } from "@/training/intervals/api/requestIntervals";
import { useConfirmStore } from "@/ui/overlays/confirm";
import { todayISO } from "@/values/dates";
import type { TrainingPlanController } from "../controller/planController.types";
import { useTrainingPlan } from "../controller/useTrainingPlan";
import { FakePlatform } from "../testing/fakePlatform";
import { addPlan } from "../testing/planRun";
import { useEndedPlanActions } from "./useEndedPlanActions";

jest.mock("@/training/intervals/api/requestIntervals", () => ({
  ...jest.requireActual("@/training/intervals/api/requestIntervals"),
  requestIntervals: jest.fn(),
}));

const FULL =
  "CREATE TRIGGER full BEFORE UPDATE ON training_plans BEGIN SELECT RAISE(ABORT, 'full'); END";

let controller: TrainingPlanController;
let actions: ReturnType<typeof useEndedPlanActions>;

const PlanScreen = () => {
  controller = useTrainingPlan("p");
  actions = useEndedPlanActions(controller);
  return null;
};

test.each([
  ["goes with its workouts", {}, "", "/", null],
  ["stays while its workouts can't go", { "bulk-delete": 503 }, "", "/plan", "Couldn't remove the"],
  ["stays when the phone is full", {}, FULL, "/plan", "Something went wrong"],
])("a deleted plan %s", async (_, refusals, trigger, path, message) => {
  jest.spyOn(console, "warn").mockImplementation();
  const db = await openAppDatabase();
  await useProfileStore
    .getState()
    .update(db, { intervals_icu_api_key: "key", intervals_icu_athlete_id: "i1" });
  const platform = new FakePlatform();
  platform.refusals = refusals;
  platform.calendar = [{ id: 7, start_date_local: `${todayISO()}T00:00:00` }];
  jest.mocked(requestIntervals).mockImplementation(platform.answer);
  await addPlan(db, { start_date: todayISO() });
  const session = { sport: "run", date: todayISO(), externalId: "p-w1-0", eventId: "7" };
  await upsertWeek(db, {
    ...{ id: "w", plan_id: "p", week_index: 1, phase: "build", week_start: todayISO() },
    sessions_json: JSON.stringify({ version: 1, sessions: [session] }),
  });
  await endPlan(db, "p");
  await db.exec(trigger);

  const app = await openScreens(db, { plan: PlanScreen }, ["/plan"]);
  await settle();
  await act(async () => void actions.deletePlan?.());
  await act(async () => useConfirmStore.getState()._settle(true, true));
  await settle();
  const isGone = message === null;
  expect(app.getPathname()).toBe(path);
  expect((await getPlan(db, "p")) === null).toBe(isGone);
  if (isGone) expect(platform.calendar).toEqual([]);
  else
    expect(controller.alert).toMatchObject({
      title: "Delete plan",
      message: expect.stringContaining(message),
    });
});

const settle = () => act(() => jest.advanceTimersByTimeAsync(100));
