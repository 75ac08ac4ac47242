import type { PlayUpdate, PlayUpdateState, PlayUpdateStatus } from "./playUpdate.types";

const upToDate: PlayUpdateState = {
  downloaded: false,
  downloading: false,
  available: false,
  flexibleAllowed: false,
};
const listeners = new Set<(status: PlayUpdateStatus) => void>();

let state: PlayUpdateState | Error = upToDate;

/** What the app has asked Google Play for; a test empties the list when it starts. */
export const playUpdateCalls: ("start" | "complete")[] = [];

export const playUpdate: PlayUpdate = {
  checkForUpdate: async () => {
    if (state instanceof Error) throw state;
    return state;
  },
  startFlexibleUpdate: async () => {
    playUpdateCalls.push("start");
    return true;
  },
  completeUpdate: async () => void playUpdateCalls.push("complete"),
  onStatus: (listener) => {
    listeners.add(listener);
    return () => void listeners.delete(listener);
  },
};

/** What the next checks find: the fields that are true, or the error that they fail with. */
export function setPlayUpdateState(next: Partial<PlayUpdateState> | Error) {
  state = next instanceof Error ? next : { ...upToDate, ...next };
}

export function reportPlayUpdateStatus(status: PlayUpdateStatus) {
  for (const listener of [...listeners]) listener(status);
}
