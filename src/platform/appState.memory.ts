import type { AppState } from "./appState.types";

const listeners = { active: new Set<() => void>(), background: new Set<() => void>() };
let state: keyof typeof listeners = "active";

export const appState: AppState = {
  isActive: () => state === "active",
  onActivate: (listener) => onChangeTo("active", listener),
  onBackground: (listener) => onChangeTo("background", listener),
};

/** Brings the app to the foreground or the background and tells its listeners. */
export function setAppState(next: "active" | "background") {
  if (next === state) return;
  state = next;
  for (const listener of [...listeners[next]]) listener();
}

function onChangeTo(wanted: keyof typeof listeners, listener: () => void): () => void {
  listeners[wanted].add(listener);
  return () => void listeners[wanted].delete(listener);
}
