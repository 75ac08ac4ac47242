export type SessionStatus = "done" | "missed" | "planned";

/** What became of a planned training session, which the user or a paired activity can mark done. */
export function sessionStatus(
  date: string,
  pairedActivityId: string | null | undefined,
  today: string,
  manualDone: boolean | undefined,
): SessionStatus {
  if (manualDone || pairedActivityId) return "done";
  return date < today ? "missed" : "planned";
}
