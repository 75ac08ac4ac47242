/** Screens that are still empty. Whoever builds one takes it off the list. */
export const UNBUILT_SCREENS: readonly string[] = [];

/** Nothing offers a way to a screen that is still empty. */
export function isScreenBuilt(path: string): boolean {
  return !UNBUILT_SCREENS.includes(path);
}
