import { openTestDatabase } from "@/platform/database/openTestDatabase";
import { updateSchema } from "../upgrade/updateSchema";

/** A database in memory that has the app's tables, with nothing in them. */
export async function openAppDatabase() {
  const db = openTestDatabase();
  await updateSchema(db);
  return db;
}
