import { KeyboardController } from "react-native-keyboard-controller";

const LONGEST_CLOSING_MS = 600;

/** Settles once the keyboard has gone. A keyboard that never reports it doesn't hold anyone up. */
export async function dismissKeyboard(): Promise<void> {
  if (!KeyboardController.isVisible()) return;
  await Promise.race([
    KeyboardController.dismiss(),
    new Promise((resolve) => setTimeout(resolve, LONGEST_CLOSING_MS)),
  ]);
}
