/** An AI's answer for where only its words count: without heading marks and bold type. */
export function withoutMarkdown(text: string): string {
  return text.replace(/^#{1,6}\s+/gm, "").replaceAll("**", "");
}
