import { cutText } from "@/values/cutText";

/**
 * Where a plan's files lie in the documents folder. Null for an id that the app didn't make, such as
 * an empty one from a damaged backup: its folder would be that of all plans.
 */
export function planFolder(planId: string): string | null {
  return /^[\w-]+$/.test(planId) ? `training-plans/${planId}` : null;
}

/** Whether a name from a plan's row, which may come from elsewhere, can only mean a file there. */
export function isSafeAttachmentName(name: string): boolean {
  const isName = name !== "" && name.length <= 255 && name !== "." && name !== "..";
  return isName && !UNSAFE.test(name) && !name.toLowerCase().includes("%2f");
}

/** The name under which a picked file is stored. */
export function toStoredName(pickedName: string): string {
  const name = pickedName.replace(UNSTORABLE, "_").trim() || "attachment";
  if (name.length <= MAX_NAME_LENGTH) return name;
  // The ending tells how the file is read.
  const [ending = ""] = /\.[^.]{1,10}$/.exec(name) ?? [];
  return cutText(name, MAX_NAME_LENGTH - ending.length) + ending;
}

const MAX_NAME_LENGTH = 120;

// biome-ignore lint/suspicious/noControlCharactersInRegex: they are what must not be in a name
const UNSAFE = /[\\/\u0000-\u001F]/;
// biome-ignore lint/suspicious/noControlCharactersInRegex: as above
const UNSTORABLE = /[\\/:*?"<>|%\u0000-\u001F]/g;
