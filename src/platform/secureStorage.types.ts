/** Secrets that the phone keeps encrypted. Keys consist of letters, digits, ".", "-" and "_". */
export interface SecureStorage {
  /** The secret, or null when there is none. Rejects when it cannot be read. */
  get(key: string): Promise<string | null>;
  set(key: string, value: string): Promise<void>;
  remove(key: string): Promise<void>;
}
