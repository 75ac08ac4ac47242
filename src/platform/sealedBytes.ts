import { AESEncryptionKey, AESSealedData, aesDecryptAsync, aesEncryptAsync } from "expo-crypto";
import type { SealedBytes } from "./sealedBytes.types";

export const sealedBytes: SealedBytes = {
  async generateKey() {
    const key = await AESEncryptionKey.generate();
    return key.bytes();
  },
  async seal(key, plain) {
    const sealed = await aesEncryptAsync(plain, await AESEncryptionKey.import(key));
    return sealed.combined();
  },
  async open(key, sealed) {
    return aesDecryptAsync(AESSealedData.fromCombined(sealed), await AESEncryptionKey.import(key));
  },
};
