import type { SealedBytes } from "./sealedBytes.types";

const NONCE_LENGTH = 12;

/** The same AES-GCM layout as on the phone, through the crypto service that Node has built in. */
export const sealedBytes: SealedBytes = {
  generateKey: async () => crypto.getRandomValues(new Uint8Array(32)),
  async seal(key, plain) {
    const nonce = crypto.getRandomValues(new Uint8Array(NONCE_LENGTH));
    const algorithm = { name: "AES-GCM", iv: nonce };
    const ciphertext = await crypto.subtle.encrypt(algorithm, await importKey(key), copy(plain));
    return new Uint8Array([...nonce, ...new Uint8Array(ciphertext)]);
  },
  async open(key, sealed) {
    const algorithm = { name: "AES-GCM", iv: copy(sealed.subarray(0, NONCE_LENGTH)) };
    const ciphertext = copy(sealed.subarray(NONCE_LENGTH));
    return new Uint8Array(await crypto.subtle.decrypt(algorithm, await importKey(key), ciphertext));
  },
};

function importKey(key: Uint8Array): Promise<CryptoKey> {
  return crypto.subtle.importKey("raw", copy(key), "AES-GCM", false, ["encrypt", "decrypt"]);
}

function copy(bytes: Uint8Array): Uint8Array<ArrayBuffer> {
  return new Uint8Array(bytes);
}
