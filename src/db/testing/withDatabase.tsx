import type { ReactNode } from "react";
import type { Database } from "@/platform/database/database.types";
import { DatabaseContext } from "../live/DatabaseProvider";

/** The `wrapper` for a hook that uses the database. */
export function withDatabase(db: Database) {
  return ({ children }: { children: ReactNode }) => (
    <DatabaseContext value={db}>{children}</DatabaseContext>
  );
}
