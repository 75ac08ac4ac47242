import type { SessionStatus } from "@/values/sessionStatus";
import { mixHex, type Palette } from "./palette";

export function sessionStatusColor(status: SessionStatus, palette: Palette): string {
  if (status === "done") return palette.success;
  if (status === "missed") return palette.danger;
  return palette.info;
}

export function getSessionStatusBadgeStyle(status: SessionStatus, palette: Palette) {
  const text = sessionStatusColor(status, palette);
  return { bg: mixHex(text, palette.card, 0.18), text };
}

export function getDraftBadgeStyle(palette: Palette) {
  return { bg: palette.tabInactive, text: "#ffffff" };
}

/** Classes to spread into a badge. */
export function getFoodKindBadgeStyle(kind: string) {
  return kind === "dish"
    ? { bgClassName: "bg-tint/10", textClassName: "text-tint" }
    : { bgClassName: "bg-border", textClassName: "text-muted" };
}
