import { addListener, initial, maxCount, setItems } from "expo-quick-actions";
import { createInbox } from "./createInbox";
import type { LauncherShortcuts } from "./launcherShortcuts.types";

// The package reads what has launched the app only once, when it is loaded. No code that runs without
// a screen may import this file.
const presses = createInbox<string>();
if (initial) presses.add(initial.id);
addListener(({ id }) => presses.add(id));

/** In builds without the native module nothing is offered, and nothing fails. */
export const launcherShortcuts: LauncherShortcuts = {
  // The system refuses a list that is too long as a whole.
  publish: (shortcuts) => setItems(shortcuts.slice(0, maxCount ?? shortcuts.length)),
  onPress: presses.listen,
};
