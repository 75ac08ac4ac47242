export const connectionSettings = `
  PRAGMA busy_timeout = 5000; -- a second connection may hold the write lock for a moment
  PRAGMA journal_mode = WAL;
  PRAGMA foreign_keys = ON;
  PRAGMA secure_delete = ON; -- wipes free space: older versions stored keys in plain text
`;

/**
 * For a file that nothing else can open. Without shared memory, as in a browser, SQLite writes a
 * log file only in this mode; it also need not look for foreign changes before each read.
 */
export const exclusiveConnectionSettings = `
  PRAGMA locking_mode = EXCLUSIVE;
  PRAGMA cache_size = -16000; -- in KiB; a browser reads files far slower than a phone
  ${connectionSettings}
`;
