/** The lines around text in a prompt that somebody else may have written. */
export const DATA_OPEN = "<<<DATA";
export const DATA_CLOSE = ">>>";

/** Fences such text in. Nothing inside can look like the end of the fence. */
export function dataBlock(text: string): string {
  const harmless = text.replace(/<{3,}|>{3,}/g, (run) => Array.from(run).join(" "));
  return `${DATA_OPEN}\n${harmless}\n${DATA_CLOSE}`;
}
