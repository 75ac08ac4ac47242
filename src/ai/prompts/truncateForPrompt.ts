import { cutText } from "@/values/cutText";

/** The trimmed text, cut with an ellipsis when it is longer than that. */
export function truncateForPrompt(text: string, maxLength: number): string {
  const trimmed = text.trim();
  if (trimmed.length <= maxLength) return trimmed;
  return `${cutText(trimmed, Math.max(0, maxLength - 1)).trimEnd()}…`;
}
