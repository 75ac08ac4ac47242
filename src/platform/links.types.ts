/** Both give whether it worked, and never reject. */
export interface Links {
  /** Opens a web address or a mail link in the app that the system chooses for it. */
  open(url: string): Promise<boolean>;
  /** Opens the system's settings of this app. */
  openAppSettings(): Promise<boolean>;
}
