import type { EventRecord } from "@/records/eventRecord";

/** What an add/edit sheet is open for: a new event or session, or one that is there already. */
export type SheetSlot = "closed" | "new" | EventRecord;

export function recordIn(slot: SheetSlot): EventRecord | null {
  return typeof slot === "string" ? null : slot;
}
