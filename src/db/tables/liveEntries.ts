/**
 * The plus keeps SQLite from looking the entries up by their type, which most of them share, where
 * the date finds few.
 */
export const IS_LIVE_FOOD = "+entry_type = 'food' AND deleted_at IS NULL";
export const IS_LIVE_ACTIVITY = "+entry_type = 'activity' AND deleted_at IS NULL";
