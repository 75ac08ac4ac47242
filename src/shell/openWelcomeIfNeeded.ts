import type { Profile } from "@/records/profile";
import { HINT_IDS, isHintDismissed } from "@/ui/help/hints";
import { createSheetStore } from "@/ui/overlays/createSheetStore";

export const useWelcomeSheetStore = createSheetStore();

/** Greets a user whose daily targets cannot be computed yet, unless they don't want to see it again. */
export async function openWelcomeIfNeeded(profile: Profile | null): Promise<void> {
  if (isProfileComplete(profile) || (await isHintDismissed(HINT_IDS.welcome))) return;
  useWelcomeSheetStore.getState().open();
}

/** Whether it holds the body data from which the daily targets are computed. */
export function isProfileComplete(
  profile: { [Field in "weight_kg" | "height_cm" | "age"]?: unknown } | null,
): boolean {
  return [profile?.weight_kg, profile?.height_cm, profile?.age].every(isPresent);
}

function isPresent(value: unknown): boolean {
  if (typeof value === "number") return Number.isFinite(value) && value > 0;
  if (typeof value === "string") return value.trim() !== "";
  return value !== null && value !== undefined;
}
