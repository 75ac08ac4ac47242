/**
 * Secrets that the phone keeps encrypted. Keys consist of letters, digits, ".", "-" and "_".
 *
 * One that is set with a `prompt` is released only after a fingerprint or a face: setting and getting
 * it shows that text, and rejects when the user declines.
 */
export interface SecureStorage {
  /** The secret, or null when there is none. Rejects when it cannot be read. */
  get(key: string, prompt?: string): Promise<string | null>;
  set(key: string, value: string, prompt?: string): Promise<void>;
  remove(key: string): Promise<void>;
  /** Whether a `prompt` works on this device. */
  canAskForFingerprint(): boolean;
}
