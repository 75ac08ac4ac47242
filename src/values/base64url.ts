const LETTERS = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789-_";
const VALUES = new Map(Array.from(LETTERS, (letter, value) => [letter, value]));

/** Without "=" at the end. */
export function toBase64Url(bytes: Uint8Array): string {
  let text = "";
  for (let start = 0; start < bytes.length; start += 3) {
    const [first = 0, second = 0, third = 0] = bytes.subarray(start, start + 3);
    const group = (first << 16) | (second << 8) | third;
    const letterCount = Math.min(3, bytes.length - start) + 1;
    for (let place = 0; place < letterCount; place++) {
      text += LETTERS[(group >> (18 - 6 * place)) & 63];
    }
  }
  return text;
}

/** Takes the letters of plain base64, too, and does without "=". Throws when the text is neither. */
export function fromBase64Url(text: string): Uint8Array {
  const letters = text
    .replace(/={1,2}$/, "")
    .replaceAll("+", "-")
    .replaceAll("/", "_");
  if (letters.length % 4 === 1) throw new Error("Not base64url: a letter is missing");
  const bytes = new Uint8Array(Math.floor((letters.length * 3) / 4));
  let group = 0;
  for (let place = 0; place < letters.length; place++) {
    const value = VALUES.get(letters.charAt(place));
    if (value === undefined) throw new Error(`Not base64url: wrong letter at ${place}`);
    group = (group << 6) | value;
    // Each letter after the first of four completes a byte.
    const byteShift = 6 - 2 * (place % 4);
    if (place % 4 > 0) bytes[Math.floor((place * 3) / 4)] = group >> byteShift;
  }
  return bytes;
}
