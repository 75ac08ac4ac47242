import { router } from "expo-router";
import { createPlan } from "@/db/tables/trainingPlans";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { postLocalNotification } from "@/notifications/center/postLocalNotification";
import { useNotificationStore } from "@/notifications/center/useNotificationStore";
import { openSeparateDatabase } from "@/platform/database/openDatabase";
import {
  notifications,
  setNotificationPermission,
} from "@/platform/notifications/notifications.memory";
import { TAP_ACTION } from "@/platform/notifications/notifications.types";
import { ACTION_OPEN_TRAININGS, TRAINING_PLAN_CATEGORY } from "@/records/reminder";
import {
  handleLaunchNotificationResponse,
  initNotificationListeners,
  markNavigationReady,
} from "./initNotificationListeners";

jest.mock("expo-router", () => ({ router: { navigate: jest.fn() } }));
jest.mock("@/platform/database/openDatabase", () => ({ openSeparateDatabase: jest.fn() }));

const navigate = jest.mocked(router.navigate);
const planReminder = {
  title: "Training plan",
  body: "",
  category: TRAINING_PLAN_CATEGORY,
  data: { reminderId: "training-plan-1", kind: "training_plan" },
};

async function openWithPlan(hasPlan: boolean) {
  const db = await openAppDatabase();
  const plan = {
    id: "1",
    target_kind: "text",
    level: "beginner",
    start_date: "2026-05-04",
  } as const;
  if (hasPlan) await createPlan(db, { ...plan, hours_per_week: null });
  return db;
}

async function respondTo(content: typeof planReminder, action: string) {
  await notifications.show(content);
  const [banner] = notifications.banners.current();
  await notifications.banners.respond(banner?.identifier ?? "", action);
  await new Promise((resolve) => setTimeout(resolve));
}

test("the tap that launched the app opens the plan once, later ones where they lead", async () => {
  const answers: string[] = [];
  const onAny = jest.fn();
  const stop = initNotificationListeners(onAny, ({ action }) => answers.push(action));
  await notifications.setCategory(TRAINING_PLAN_CATEGORY, [
    { id: ACTION_OPEN_TRAININGS, title: "Open Plans", opensApp: true },
  ]);
  const open = jest.mocked(openSeparateDatabase);

  open.mockResolvedValue(await openWithPlan(true));
  await respondTo(planReminder, TAP_ACTION);
  expect(navigate).not.toHaveBeenCalled();
  markNavigationReady();
  await handleLaunchNotificationResponse();
  await handleLaunchNotificationResponse();
  expect(navigate.mock.calls).toEqual([["/training-plan"]]);

  navigate.mockClear();
  open.mockResolvedValue(await openWithPlan(false));
  await respondTo(planReminder, ACTION_OPEN_TRAININGS);
  expect(notifications.banners.current()).toEqual([]);
  await handleLaunchNotificationResponse();
  open.mockRejectedValue(new Error("The file is locked"));
  jest.spyOn(console, "warn").mockImplementationOnce(() => {});
  await respondTo(planReminder, TAP_ACTION);
  open.mockResolvedValue(null);
  await respondTo(planReminder, TAP_ACTION);
  await respondTo({ ...planReminder, data: { ...planReminder.data, kind: "" } }, TAP_ACTION);
  expect(navigate.mock.calls).toEqual(Array(3).fill(["/(tabs)/events"]));

  expect(answers).toEqual([TAP_ACTION, ACTION_OPEN_TRAININGS, TAP_ACTION, TAP_ACTION, TAP_ACTION]);
  expect(onAny).toHaveBeenCalledTimes(10);
  stop();
  await notifications.show(planReminder);
  expect(onAny).toHaveBeenCalledTimes(10);
});

test.each([
  ["allowed", true, 1],
  ["refused", false, 0],
])("a notice reaches the centre while notifications are %s", async (title, isAllowed, shown) => {
  await useNotificationStore.restored;
  setNotificationPermission(false, isAllowed);
  await postLocalNotification(title, "Failed");
  const notices = useNotificationStore.getState().entries.filter((entry) => entry.title === title);
  expect(notices).toMatchObject([{ basket: "system", body: "Failed", read: false }]);
  const banners = notifications.banners.current();
  expect(banners.filter(({ content }) => content.title === title)).toHaveLength(shown);
});
