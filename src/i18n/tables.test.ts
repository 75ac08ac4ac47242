import { en } from "./en/en";
import type { Texts } from "./i18n";
import { pl } from "./pl/pl";

test("both languages have the same sections in the same order", () => {
  expect(Object.keys(pl)).toEqual(Object.keys(en));
});

test.each(Object.keys(en))("%s says the same in both languages", (section) => {
  const english = textsOf(en[section as keyof typeof en]);
  const polish = textsOf(pl[section as keyof typeof pl]);

  expect(emptyIn(english)).toEqual([]);
  expect(emptyIn(polish)).toEqual([]);
  expect([...polish.keys()].sort()).toEqual([...english.keys()].flatMap(inPolish).sort());
  expect(placeholdersByKey(polish)).toEqual(placeholdersByKey(english));
});

test("both languages tell what is new in the same versions", () => {
  const versionsOf = ({ whatsNew }: typeof en | typeof pl) =>
    whatsNew.entries.map(({ version }) => version);
  expect(versionsOf(pl)).toEqual(versionsOf(en));
});

function textsOf(node: Texts | Texts[string], path = ""): Map<string, string> {
  if (typeof node === "string") return new Map([[path, node]]);
  return new Map(
    Object.entries(node).flatMap(([name, child]) => [...textsOf(child, `${path}.${name}`)]),
  );
}

function emptyIn(texts: Map<string, string>) {
  return [...texts].filter(([, text]) => text.trim() === "").map(([key]) => key);
}

function inPolish(englishKey: string) {
  if ([".ofPortionG", ".of"].includes(englishKey)) return [englishKey, `${englishKey}_ze`];
  if (!englishKey.endsWith("_other")) return [englishKey];
  return ["_few", "_many", "_other"].map((form) => englishKey.replace(/_other$/, form));
}

/** The forms of one text may each leave out a value, but together they use the same ones. */
function placeholdersByKey(texts: Map<string, string>) {
  const found: Record<string, string[]> = {};
  for (const [key, text] of texts) {
    const name = key.replace(/_(zero|one|few|many|other|ze)$/, "");
    const placeholders = text.match(/\{\{.*?\}\}/g) ?? [];
    found[name] = [...new Set([...(found[name] ?? []), ...placeholders])].sort();
  }
  return found;
}
