/** Both reject when the system can't offer it. */
export interface Share {
  /** Hands a text, such as a link, to an app that the user chooses. */
  text(message: string): Promise<void>;
  /** The same with one of the app's own files, by its address. */
  file(uri: string, mimeType: string): Promise<void>;
}
