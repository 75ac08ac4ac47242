export interface AppState {
  isActive(): boolean;
  /** Each return of the app to the foreground. Returns the function that stops listening. */
  onActivate(listener: () => void): () => void;
  /** Each time the app goes to the background. Returns the function that stops listening. */
  onBackground(listener: () => void): () => void;
}
