import { truncateForPrompt } from "@/ai/prompts/truncateForPrompt";
import type { PromptAttachment } from "../attachments/attachment.types";
import { MAX_ATTACHMENT_PROMPT_CHARS } from "./promptLimits";

/** The files that fit into a prompt together. The last one may be cut. */
export function budgetAttachments(
  attachments: readonly PromptAttachment[],
  budget = MAX_ATTACHMENT_PROMPT_CHARS,
): PromptAttachment[] {
  const fitting: PromptAttachment[] = [];
  let remaining = budget;
  for (const { name, text } of attachments) {
    if (remaining <= 0) break;
    const cut = truncateForPrompt(text, remaining);
    if (cut) fitting.push({ name, text: cut });
    remaining -= cut.length;
  }
  return fitting;
}
