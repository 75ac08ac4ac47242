/**
 * The JSON in an AI provider's reply, which may be fenced or stand between sentences. Throws a
 * `SyntaxError` when there is none.
 */
export function parseProviderJson(text: string): unknown {
  for (const reading of readingsOf(text.trim())) {
    try {
      return JSON.parse(reading);
    } catch {
      // The next reading may do.
    }
  }
  throw new SyntaxError("Provider response is not valid JSON");
}

function readingsOf(text: string): string[] {
  const start = text.indexOf("{");
  const end = text.lastIndexOf("}") + 1;
  return [text, text.replace(FENCES, ""), ...(end > start ? [text.slice(start, end)] : [])];
}

/** Around the whole reply, with the language that the first one may name. */
const FENCES = /^```[a-z0-9]*|```$/gi;
