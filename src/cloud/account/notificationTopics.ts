/*
 * Lists and changes a phone's push topics through one server function, whose `action` field picks
 * the operation. The requests share a helper that turns a failed execution or an unreadable body
 * into a `NotificationsError`.
 */
import { isObject } from "@/values/parseObject";
import { getNotificationsFunctionId, hasFailed, runFunction } from "../appwrite";

/** What the server sends push messages about. */
export const NOTIFICATION_TOPICS = [
  { id: "sync", labelKey: "notifications.topics.sync" },
  { id: "intervals", labelKey: "notifications.topics.intervals" },
] as const;

/** By the ids of topics: whether the phone gets their messages. */
export type TopicSubscriptions = Readonly<Record<string, boolean>>;

class NotificationsError extends Error {
  override name = "NotificationsError";
}

export async function listTopicSubscriptions(targetId: string): Promise<TopicSubscriptions> {
  const reply = await callNotificationsFunction({ action: "list", targetId });
  if (!isObject(reply)) throw new NotificationsError("Invalid server response");
  // Only a literal `true` counts as subscribed: `{ sync: true, intervals: 1 }` gives `{ sync:
  // true, intervals: false }`. A topic that the reply leaves out stays out.
  return Object.fromEntries(Object.entries(reply).map(([id, isOn]) => [id, isOn === true]));
}

export async function subscribeToTopic(targetId: string, topicId: string): Promise<void> {
  await callNotificationsFunction({ action: "subscribe", topicId, targetId });
}

export async function unsubscribeFromTopic(targetId: string, topicId: string): Promise<void> {
  await callNotificationsFunction({ action: "unsubscribe", topicId, targetId });
}

async function callNotificationsFunction(request: object): Promise<unknown> {
  const execution = await runFunction(getNotificationsFunctionId(), request);
  const { responseBody, errors } = execution;
  // A failed execution can still resolve, so this check has to come before the body is parsed.
  if (hasFailed(execution)) {
    throw new NotificationsError(responseBody || errors || "Notifications request failed");
  }
  try {
    // An empty body counts as `{}`, so a change of subscription needs no reply text.
    return JSON.parse(responseBody || "{}");
  } catch {
    throw new NotificationsError("Invalid server response");
  }
}
