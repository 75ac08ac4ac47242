/**
 * A second connection may hold the write lock for a moment: wait for it instead of failing at once.
 */
export const connectionSettings = `
  PRAGMA busy_timeout = 5000;
  PRAGMA journal_mode = WAL;
  PRAGMA foreign_keys = ON;
`;
