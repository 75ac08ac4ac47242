import { connectionSettings } from "./connectionSettings";
import type { DatabaseConnection } from "./database.types";
import { openExpoDatabase } from "./openExpoDatabase";

/** The app's own connection. */
export function openDatabase(fileName: string): Promise<DatabaseConnection> {
  return openExpoDatabase(fileName, connectionSettings);
}

/**
 * A second connection for work beside the app, such as a background task. Closing it leaves the
 * app's own one open. Null where a second connection is not available.
 */
export function openSeparateDatabase(fileName: string): Promise<DatabaseConnection | null> {
  return openExpoDatabase(fileName, connectionSettings, { useNewConnection: true });
}
