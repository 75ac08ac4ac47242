/** By it the food library tells names apart. */
export function foodNameKey(name: string): string {
  return name.trim().toLowerCase();
}
