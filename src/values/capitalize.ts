/** Polish writes weekdays and months with a small letter, but not where a line begins with one. */
export function capitalize(text: string, locale?: string): string {
  return text.charAt(0).toLocaleUpperCase(locale) + text.slice(1);
}
