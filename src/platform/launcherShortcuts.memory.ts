import { create } from "zustand";
import { appState } from "./appState";
import { createInbox } from "./createInbox";
import type { LauncherShortcut, LauncherShortcuts } from "./launcherShortcuts.types";

/** What the app's icon would offer now. */
export const usePublishedShortcuts = create<readonly LauncherShortcut[]>(() => []);

const presses = createInbox<string>();

export const launcherShortcuts: LauncherShortcuts = {
  async publish(shortcuts) {
    if (!appState.isActive()) throw new Error("The app isn't in front");
    usePublishedShortcuts.setState(shortcuts, true);
  },
  onPress: presses.listen,
};

export function pressShortcut(id: string): void {
  presses.add(id);
}
