import { type Action, addListener, initial, maxCount, setItems } from "expo-quick-actions";
import { newId } from "@/values/newId";
import { createInbox } from "./createInbox";
import type { LauncherShortcuts } from "./launcherShortcuts.types";
import { keyValueStorage } from "./storage/keyValueStorage";

/** Which run of the app had published the shortcut that launched it last. */
const ANSWERED_KEY = "answered-launch";

/** Each shortcut carries it, and gives it back when it is pressed. */
const thisRun = newId();

// The package reads what has launched the app only once, when it is loaded. No code that runs without
// a screen may import this file.
const presses = createInbox<string>();
const launchHeard = initial && hearLaunch(initial);
addListener(({ id }) => presses.add(id));

/** In builds without the native module nothing is offered, and nothing fails. */
export const launcherShortcuts: LauncherShortcuts = {
  async publish(shortcuts) {
    // The system refuses a list that is too long as a whole.
    const shown = shortcuts.slice(0, maxCount ?? shortcuts.length);
    await setItems(shown.map((shortcut) => ({ ...shortcut, params: { run: thisRun } })));
    await launchHeard;
    // From now on a new press can be told from the one that launched the app.
    const run = initial?.params?.run;
    if (run) await keyValueStorage.set(ANSWERED_KEY, String(run));
  },
  onPress: presses.listen,
};

/**
 * An app that the system has ended in the background is started once more with the press that had
 * launched it, whatever the user returns for.
 */
async function hearLaunch({ id, params }: Action): Promise<void> {
  const answered = await keyValueStorage.get(ANSWERED_KEY).catch(() => null);
  if (answered === null || params?.run !== answered) presses.add(id);
}
