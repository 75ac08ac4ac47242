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
  const fenced = FENCED.exec(text)?.[1];
  const start = text.indexOf("{");
  const end = text.lastIndexOf("}") + 1;
  return [
    text,
    ...(fenced ? [fenced.trim()] : []),
    ...(end > start ? [text.slice(start, end)] : []),
  ];
}

// The language is read to its end: trying shorter ones would take minutes with a long run of letters.
const FENCED = /^```[a-z0-9]*(?![a-z0-9])([\s\S]*)```$/i;
