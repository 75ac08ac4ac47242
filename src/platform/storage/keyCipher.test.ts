import { sealedBytes } from "./sealedBytes";
import { secureStorage } from "./secureStorage";

/** The module as after a start of the app: secure storage lives on, the held device key is gone. */
function startApp(): typeof import("./keyCipher") {
  let keyCipher: typeof import("./keyCipher") | undefined;
  jest.isolateModules(() => {
    jest.doMock("./secureStorage", () => ({ secureStorage }));
    keyCipher = jest.requireActual("./keyCipher");
  });
  return keyCipher as typeof import("./keyCipher");
}

const deviceKeyName = "fenmora-device-key";

beforeEach(async () => {
  await secureStorage.remove(deviceKeyName);
  jest.spyOn(console, "warn").mockImplementation();
});
afterEach(() => jest.restoreAllMocks());

test("a key is unreadable where it is stored and comes back after a restart", async () => {
  const stored = await startApp().encryptKey("klucz-ż-123");
  const { decryptKey, isEncryptedKey } = startApp();

  expect(stored).not.toContain("klucz");
  expect([isEncryptedKey(stored), isEncryptedKey("klucz"), isEncryptedKey(null)]).toEqual([
    true,
    false,
    false,
  ]);
  expect(await decryptKey(stored)).toBe("klucz-ż-123");
  expect(await decryptKey("stored in the clear")).toBe("stored in the clear");
  expect(await decryptKey(null)).toBeNull();
});

test("what this phone cannot decrypt reads as no key", async () => {
  const stored = await startApp().encryptKey("secret");
  await secureStorage.remove(deviceKeyName);
  const { decryptKey } = startApp();

  const damaged = [stored, stored.slice(0, 20), `${stored}zz`];
  expect(await Promise.all(damaged.map(decryptKey))).toEqual([null, null, null]);
});

test("first uses at the same time share one device key", async () => {
  const { encryptKey } = startApp();
  const stored = await Promise.all(["one", "two"].map(encryptKey));
  expect(await Promise.all(stored.map(startApp().decryptKey))).toEqual(["one", "two"]);
});

test("a failed read of the device key makes no new one and does not last", async () => {
  const stored = await startApp().encryptKey("secret");
  const { decryptKey, encryptKey } = startApp();
  const read = jest.spyOn(secureStorage, "get").mockRejectedValue(new Error("locked"));

  expect(await decryptKey(stored)).toBeNull();
  await expect(encryptKey("other")).rejects.toThrow("locked");

  read.mockRestore();
  expect(await decryptKey(stored)).toBe("secret");
});

test("sealed bytes open with their own key only", async () => {
  const [key, otherKey] = [await sealedBytes.generateKey(), await sealedBytes.generateKey()];
  const sealed = await sealedBytes.seal(key, Uint8Array.of(1, 2, 3));
  expect(await sealedBytes.open(key, sealed)).toEqual(Uint8Array.of(1, 2, 3));
  await expect(sealedBytes.open(otherKey, sealed)).rejects.toThrow();
});
