import { decodeAiEstimate } from "@/ai/estimate/decodeAiEstimate";
import { parseImportPayload } from "@/cloud/share/parseImportPayload";
import { parseQueryParams } from "@/cloud/share/parseQueryParams";
import { type ImportedEstimate, toLinkEstimate } from "./toLinkEstimate";

/** The food or dish of a long link or an estimate code, which may stand anywhere in the text. */
export function parsePastedInput(text: string): ImportedEstimate | null {
  for (const [query] of text.matchAll(QUERY)) {
    const { type, data } = parseQueryParams(query);
    const imported = toLinkEstimate(parseImportPayload(type, data));
    if (imported) return imported;
  }
  const code = decodeAiEstimate(text);
  return code.ok ? { estimate: code.value, source: "code" } : null;
}

/** Ends before the punctuation of a sentence that the link stands in. */
const QUERY = /\?[\w%&=+/~-]+/g;
