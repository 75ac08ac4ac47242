import { trimmedText } from "@/records/metricsCodec";
import { idOrNull, numberOrNull, readRecord, readRecords } from "@/values/fields";
import { activityPath, requestIntervals } from "./requestIntervals";

/** A message in the chat of an activity. */
export interface ActivityMessage {
  id: string;
  content: string;
  created: string | null;
}

/** In the platform's order, the newest last. */
export async function getActivityMessages(
  apiKey: string,
  activityId: string,
  signal?: AbortSignal,
): Promise<ActivityMessage[]> {
  const path = `${activityPath(activityId)}/messages`;
  const reply = await requestIntervals(apiKey, path, { signal });
  return readRecords(reply).flatMap(({ id: sentId, content, created, deleted = null }) => {
    const id = idOrNull(sentId);
    if (id === null || typeof content !== "string" || deleted !== null) return [];
    return { id, content, created: trimmedText(created) ?? null };
  });
}

export async function postActivityMessage(
  apiKey: string,
  activityId: string,
  content: string,
  signal?: AbortSignal,
): Promise<void> {
  const path = `${activityPath(activityId)}/messages`;
  await requestIntervals(apiKey, path, { method: "POST", body: { content }, signal });
}

/** The chat that holds the activity's messages, null while there is none. */
export async function getActivityChatId(
  apiKey: string,
  activityId: string,
  signal?: AbortSignal,
): Promise<string | null> {
  const activity = readRecord(await requestIntervals(apiKey, activityPath(activityId), { signal }));
  return numberOrNull(activity.icu_chat_id)?.toString() ?? null;
}

export async function deleteChatMessage(
  apiKey: string,
  chatId: string,
  messageId: string,
  signal?: AbortSignal,
): Promise<void> {
  const path = `/chats/${encodeURIComponent(chatId)}/messages/${encodeURIComponent(messageId)}`;
  await requestIntervals(apiKey, path, { method: "DELETE", mayBeEmpty: true, signal });
}
