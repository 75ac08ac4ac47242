const ENTITIES: Record<string, string> = {
  "&amp;": "&",
  "&lt;": "<",
  "&gt;": ">",
  "&quot;": '"',
  "&apos;": "'",
  "&#39;": "'",
  "&nbsp;": "\u00a0",
};

/** Of a text in HTML or XML; rarer ones stay as they are. */
export function decodeEntities(text: string): string {
  return text.replace(/&[#\w]{2,4};/g, (entity) => ENTITIES[entity] ?? entity);
}
