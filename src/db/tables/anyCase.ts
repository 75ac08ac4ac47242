/**
 * The text as a pattern for GLOB, which it matches in upper and lower case. SQLite's own comparisons
 * know the case of ASCII letters alone: to them "żurek" is not "Żurek".
 */
export function anyCase(text: string): string {
  return Array.from(text, toPattern).join("");
}

function toPattern(char: string): string {
  if ("*?[".includes(char)) return `[${char}]`;
  const [lower, upper] = [char.toLowerCase(), char.toUpperCase()];
  // "ß" has no capital of one letter.
  const hasCase = lower !== upper && lower.length === upper.length;
  return hasCase ? `[${lower}${upper}]` : char;
}
