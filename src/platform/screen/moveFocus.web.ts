/** Lets the keyboard and a screen reader go on from there, where they would have lost their place. */
export function moveFocus(element: { focus(): void } | null): void {
  element?.focus();
}
