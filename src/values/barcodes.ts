/** The digits of a code, or null without any. A UPC-A code becomes the EAN-13 code that it is. */
export function normalizeBarcode(text: string): string | null {
  const digits = text.replace(/\D/g, "");
  return (digits.length === 12 ? `0${digits}` : digits) || null;
}

/** Whether the text is a complete product code with the right check digit. */
export function isValidGtin(text: string): boolean {
  if (!/^(\d{8}|\d{12,14})$/.test(text)) return false;
  // With the check digit itself counted once, the sum is a multiple of ten.
  const digits = Array.from(text, Number).reverse();
  return digits.reduce((sum, digit, place) => sum + digit * (place % 2 ? 3 : 1), 0) % 10 === 0;
}
