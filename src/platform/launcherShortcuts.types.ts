export interface LauncherShortcut {
  id: string;
  title: string;
  /** An icon that `app.json` puts into the app's package. */
  icon: "qa_food" | "qa_dish" | "qa_weight" | "qa_activity";
}

/** What a long press on the app's icon offers. */
export interface LauncherShortcuts {
  /** Replaces what is offered; the launcher may leave out the last ones. Rejects while the app isn't in front. */
  publish(shortcuts: readonly LauncherShortcut[]): Promise<void>;
  /**
   * The ids of pressed shortcuts, each of them once. What was pressed before comes first, such as the
   * shortcut that has launched the app. Returns the function that stops listening.
   */
  onPress(listener: (id: string) => void): () => void;
}
