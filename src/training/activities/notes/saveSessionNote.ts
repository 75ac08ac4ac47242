import {
  type ActivityMessage,
  deleteChatMessage,
  getActivityChatId,
  getActivityMessages,
  postActivityMessage,
} from "@/training/intervals/api/activityMessages";
import { isNoteMessage, withNoteMarker } from "../chatMarkers";

/**
 * Puts the text in the place of the activity's note, or removes the note when it is empty. Gives the
 * note that is there afterwards.
 */
export async function saveSessionNote(
  apiKey: string,
  activityId: string,
  typed: string,
): Promise<string | null> {
  const text = typed.trim();
  const earlier = await readNotes(apiKey, activityId);
  // The new one first: whatever fails from here on, no note is lost.
  if (text) await postActivityMessage(apiKey, activityId, withNoteMarker(text));
  const areDeleted = await deleteMessages(apiKey, activityId, earlier);
  // The last note counts, so that older ones may stay under a new one.
  if (text) return text;
  if (areDeleted || (await readNotes(apiKey, activityId)).length === 0) return null;
  throw new Error("note could not be removed");
}

async function readNotes(apiKey: string, activityId: string): Promise<ActivityMessage[]> {
  const messages = await getActivityMessages(apiKey, activityId);
  return messages.filter(({ content }) => isNoteMessage(content));
}

/** Whether none is left. One that can't be deleted doesn't keep the others. */
async function deleteMessages(
  apiKey: string,
  activityId: string,
  messages: readonly ActivityMessage[],
): Promise<boolean> {
  if (messages.length === 0) return true;
  const chatId = await getActivityChatId(apiKey, activityId).catch(() => null);
  if (chatId === null) return false;
  let areDeleted = true;
  for (const { id } of messages) {
    await deleteChatMessage(apiKey, chatId, id).catch(() => {
      areDeleted = false;
    });
  }
  return areDeleted;
}
