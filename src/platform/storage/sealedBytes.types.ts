/** Authenticated encryption. A sealed text is one byte string: nonce, ciphertext and tag. */
export interface SealedBytes {
  /** The 32 bytes of a new random key. */
  generateKey(): Promise<Uint8Array>;
  seal(key: Uint8Array, plain: Uint8Array): Promise<Uint8Array>;
  /** Rejects when the key is wrong or the sealed bytes were changed. */
  open(key: Uint8Array, sealed: Uint8Array): Promise<Uint8Array>;
}
