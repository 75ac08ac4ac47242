import { once } from "@/values/once";
import { logFailure } from "../logFailure";
import { sealedBytes } from "./sealedBytes";
import { secureStorage } from "./secureStorage";

const ENCRYPTED_PREFIX = "sealed:";
const DEVICE_KEY_NAME = "fenmora-device-key";

/** The form in which a secret key may lie in the database. Rejects without a device key. */
export async function encryptKey(plain: string): Promise<string> {
  const sealed = await sealedBytes.seal(await getDeviceKey(), new TextEncoder().encode(plain));
  return ENCRYPTED_PREFIX + toHex(sealed);
}

/**
 * The plain key of a stored value; a value that was never encrypted is the key itself. Null when
 * it cannot be decrypted, as in a database that was restored on another phone.
 */
export async function decryptKey(stored: string | null): Promise<string | null> {
  if (stored === null || !isEncryptedKey(stored)) return stored;
  try {
    const sealed = fromHex(stored.slice(ENCRYPTED_PREFIX.length));
    return new TextDecoder().decode(await sealedBytes.open(await getDeviceKey(), sealed));
  } catch (error) {
    logFailure("Decrypting a stored key")(error);
    return null;
  }
}

export function isEncryptedKey(stored: string | null): boolean {
  return stored?.startsWith(ENCRYPTED_PREFIX) ?? false;
}

const getDeviceKey = once(readOrMakeDeviceKey);

/** A failed read must not lead to a new key: it would make every stored secret unreadable. */
async function readOrMakeDeviceKey(): Promise<Uint8Array> {
  const stored = await secureStorage.get(DEVICE_KEY_NAME);
  if (stored !== null) return fromHex(stored);
  const made = await sealedBytes.generateKey();
  await secureStorage.set(DEVICE_KEY_NAME, toHex(made));
  return made;
}

function toHex(bytes: Uint8Array): string {
  return Array.from(bytes, (byte) => byte.toString(16).padStart(2, "0")).join("");
}

function fromHex(text: string): Uint8Array {
  return Uint8Array.from(text.match(/../g) ?? [], (pair) => Number.parseInt(pair, 16));
}
