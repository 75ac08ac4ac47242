import type { ProfileTableRow } from "./rows.types";

/**
 * The columns of the profile with the keys to the user's accounts. They are stored encrypted, and neither
 * a sync nor a backup takes them off the phone.
 */
export type ApiKeyColumn = Extract<keyof ProfileTableRow, `${string}_api_key`>;

export type ApiKeys = Partial<Pick<ProfileTableRow, ApiKeyColumn>>;

export const NO_KEYS: Record<ApiKeyColumn, null> = {
  intervals_icu_api_key: null,
  gemini_api_key: null,
};

export const API_KEY_COLUMNS = Object.keys(NO_KEYS) as ApiKeyColumn[];

/** Those that the profile lacks are undefined. */
export function pickKeys(profile: ApiKeys): ApiKeys {
  return Object.fromEntries(API_KEY_COLUMNS.map((column) => [column, profile[column]]));
}
