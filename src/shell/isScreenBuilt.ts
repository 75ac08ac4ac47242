/** Screens that are still empty. Whoever builds one takes it off the list. */
export const UNBUILT_SCREENS = [
  "/account",
  "/auth",
  "/import",
  "/notifications",
  "/training-plan",
  "/training-plan-new",
  "/training-plan-week",
  "/training-plans",
];

/** Nothing offers a way to a screen that is still empty. */
export function isScreenBuilt(path: string): boolean {
  return !UNBUILT_SCREENS.includes(path);
}
