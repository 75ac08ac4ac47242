import { createContext, type ReactNode, useContext, useEffect, useState } from "react";
import type { Database } from "@/platform/database/database.types";
import { openDatabase } from "@/platform/database/openDatabase";
import { logFailure } from "@/platform/logFailure";
import { once } from "@/values/once";

interface DatabaseProviderProps {
  /** Brings the tables up to date. Nothing else sees the database before. */
  onOpen: (db: Database) => Promise<void>;
  renderFailure: (failure: { error: unknown; retry: () => void }) => ReactNode;
  children: ReactNode;
}

export const databaseFileName = "fenmora.db";

/** Also lets component tests hand in a database of their own. */
export const DatabaseContext = createContext<Database | null>(null);

export function useDatabase(): Database {
  const db = useContext(DatabaseContext);
  if (!db) throw new Error("useDatabase needs a DatabaseProvider above it");
  return db;
}

export function DatabaseProvider({ onOpen, renderFailure, children }: DatabaseProviderProps) {
  const [opening, setOpening] = useState(() => startOpening(onOpen));
  const [outcome, setOutcome] = useState<Outcome | null>(null);

  useEffect(() => {
    let isCurrent = true;
    opening.then(
      (db) => isCurrent && setOutcome({ db }),
      (error) => isCurrent && setOutcome({ error }),
    );
    return () => {
      isCurrent = false;
    };
  }, [opening]);

  if (!outcome) return null;
  if ("error" in outcome) {
    const retry = () => {
      setOutcome(null);
      setOpening(startOpening(onOpen));
    };
    return renderFailure({ error: outcome.error, retry });
  }
  return <DatabaseContext value={outcome.db}>{children}</DatabaseContext>;
}

type Outcome = { db: Database } | { error: unknown };

function startOpening(onOpen: DatabaseProviderProps["onOpen"]): Promise<Database> {
  const opening = openOnce(onOpen);
  // A failure may come before the component listens, and would count as one that nobody handles.
  opening.catch(() => {});
  return opening;
}

/** Outlives the component: one that is mounted twice must not open the file twice. */
const openOnce = once(open);

async function open(onOpen: DatabaseProviderProps["onOpen"]): Promise<Database> {
  const db = await openDatabase(databaseFileName);
  try {
    await onOpen(db);
  } catch (error) {
    await db.close().catch(logFailure("Closing the database after a failed start"));
    throw error;
  }
  return db;
}
