import type { ProfileTableRow } from "./rows.types";

/**
 * The columns of the profile with the keys to the user's accounts. They are stored encrypted, and neither
 * a sync nor a backup takes them off the phone.
 */
export type ProfileKey = Extract<keyof ProfileTableRow, `${string}_api_key`>;

export type ProfileKeys = Partial<Pick<ProfileTableRow, ProfileKey>>;

export const NO_KEYS: Record<ProfileKey, null> = {
  intervals_icu_api_key: null,
  gemini_api_key: null,
};

export const PROFILE_KEYS = Object.keys(NO_KEYS) as ProfileKey[];

/** Those that the profile lacks are undefined. */
export function pickKeys(profile: ProfileKeys): ProfileKeys {
  return Object.fromEntries(PROFILE_KEYS.map((column) => [column, profile[column]]));
}
