/** The number at the start of a form field's text; 0 when it starts with none. */
export function readAmount(text: string): number {
  const number = Number.parseFloat(text);
  return Number.isFinite(number) ? number : 0;
}

export function writeAmount(amount: number): string {
  return String(amount);
}
