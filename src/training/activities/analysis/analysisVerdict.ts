import { truncateForPrompt } from "@/ai/prompts/truncateForPrompt";
import { stripMarker } from "../chatMarkers";
import { withoutMarkdown } from "./withoutMarkdown";

const MAX_VERDICT_LENGTH = 400;

/** What an analysis comes to, from its own end; null when it has no text. */
export function analysisVerdict(text: string): string | null {
  const paragraphs = stripMarker(text)
    .split(/\n\s*\n/)
    .map((paragraph) => withoutMarkdown(paragraph).replace(/\s+/g, " ").trim())
    .filter(Boolean);
  if (paragraphs.length === 0) return null;

  return truncateForPrompt(paragraphs.slice(findStart(paragraphs)).join(" "), MAX_VERDICT_LENGTH);
}

/** Analyses end with a verdict, which a warning flag may follow, in English or Polish. */
function findStart(paragraphs: readonly string[]): number {
  const verdict = paragraphs.findLastIndex((paragraph) => /^(verdict|werdykt)\b/i.test(paragraph));
  if (verdict >= 0) return verdict;
  const last = paragraphs.length - 1;
  const endsWithFlag = /^flaga?\b/i.test(paragraphs[last] ?? "");
  return endsWithFlag ? Math.max(0, last - 1) : last;
}
