/** Undefined leaves a text the colour of its classes. */
export function textColor(color: string | undefined) {
  return color ? { color } : undefined;
}

export function bgColor(color: string) {
  return { backgroundColor: color };
}
