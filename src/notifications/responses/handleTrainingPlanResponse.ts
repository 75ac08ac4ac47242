import { router } from "expo-router";
import { getActivePlan } from "@/db/tables/trainingPlans";
import type { Database } from "@/platform/database/database.types";
import { logFailure } from "@/platform/logFailure";
import { notifications } from "@/platform/notifications/notifications";
import {
  type NotificationResponse,
  TAP_ACTION,
} from "@/platform/notifications/notifications.types";
import { ACTION_OPEN_TRAININGS, REMINDER_KIND_TRAINING_PLAN } from "@/records/reminder";
import { readSeparately } from "./readSeparately";

const TRAINING_PLAN_ROUTE = "/training-plan";
const TRAININGS_TAB_ROUTE = "/(tabs)/events";

/** Leads from the reminder of a training plan to the plan. Other notifications only open the app. */
export async function handleTrainingPlanResponse({
  action,
  notification,
}: NotificationResponse): Promise<void> {
  if (notification.content.data?.kind !== REMINDER_KIND_TRAINING_PLAN) return;
  if (action !== TAP_ACTION && action !== ACTION_OPEN_TRAININGS) return;
  const route = await readSeparately(resolveTrainingPlanRoute).catch(
    logFailure("Looking for the active plan"),
  );
  router.navigate(route ?? TRAININGS_TAB_ROUTE);
  // Its button, unlike a tap, leaves it in place.
  await notifications.dismiss(notification.identifier);
}

async function resolveTrainingPlanRoute(db: Database) {
  return (await getActivePlan(db)) ? TRAINING_PLAN_ROUTE : TRAININGS_TAB_ROUTE;
}
