/** Small texts under a key that outlive the app's process. */
export interface KeyValueStorage {
  /** The stored text, or null when the key holds none. Rejects when it cannot be read. */
  get(key: string): Promise<string | null>;
  set(key: string, value: string): Promise<void>;
  remove(key: string): Promise<void>;
}
