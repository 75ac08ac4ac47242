interface TextOrder {
  language: string;
  dir?: "asc" | "desc";
}

/**
 * The items in the order that the language gives to their texts; those with equal texts stay as they
 * are. The phone's engine leaves each comparison of a collator to the system, which adds up in a list
 * of thousands: here it compares single letters, once each, and whole texts only where they differ in
 * nothing but accents or capitals.
 */
export function sortByText<Item>(
  items: readonly Item[],
  textOf: (item: Item) => string,
  { language, dir = "asc" }: TextOrder,
): Item[] {
  const { compare } = new Intl.Collator(language);
  const sign = dir === "desc" ? -1 : 1;
  const texts = items.map(textOf);
  const toKey = buildKeys(texts, language);
  return texts
    .map((text, index) => ({ text, key: toKey(text), item: items[index] as Item }))
    .sort((a, b) => {
      if (a.key !== b.key) return a.key < b.key ? -sign : sign;
      return a.text === b.text ? 0 : sign * compare(a.text, b.text);
    })
    .map(({ item }) => item);
}

/** Replaces each letter by one whose code is its place in the alphabet. */
function buildKeys(texts: readonly string[], language: string): (text: string) => string {
  const { compare } = new Intl.Collator(language, { sensitivity: "base" });
  const letters = new Set<string>();
  for (const text of texts) for (const letter of text) letters.add(letter);

  const places = new Map<string, string>();
  let place = 0;
  let last = "";
  for (const letter of [...letters].sort(compare)) {
    if (compare(letter, last) !== 0) place += 1;
    last = letter;
    // Accents that stand alone are equal to nothing.
    places.set(letter, place === 0 ? "" : String.fromCharCode(place));
  }
  return (text) => Array.from(text, (letter) => places.get(letter)).join("");
}
