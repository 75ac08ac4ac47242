import { callEach } from "./callEach";

type Listener = (tables: ReadonlySet<string>) => void;

const listeners = new Set<Listener>();

/** Calls back after each commit with the tables that it wrote to, until the returned function is called. */
export function onTablesChanged(listener: Listener): () => void {
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

export function tellTablesChanged(tables: ReadonlySet<string>): void {
  callEach(listeners, tables);
}
