export interface PlayUpdateState {
  /** An update has been downloaded and waits for its installation. */
  downloaded: boolean;
  downloading: boolean;
  /** Google Play has a newer version. */
  available: boolean;
  /** The newer version may be downloaded while the app is in use. */
  flexibleAllowed: boolean;
}

/** "downloaded" once a download has finished, "canceled" when the user turned the update down. */
export type PlayUpdateStatus = "downloaded" | "canceled";

/** The updates that Google Play has for the installed app. */
export interface PlayUpdate {
  checkForUpdate(): Promise<PlayUpdateState>;
  /** Lets Google Play offer the update to the user. Gives whether it does. */
  startFlexibleUpdate(): Promise<boolean>;
  /** Installs the downloaded update, which restarts the app. */
  completeUpdate(): Promise<void>;
  /** Returns the function that stops listening. */
  onStatus(listener: (status: PlayUpdateStatus) => void): () => void;
}
