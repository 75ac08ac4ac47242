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
    const data = AESSealedData.fromCombined(sealed);
    const plain = await aesDecryptAsync(data, await AESEncryptionKey.import(key));
    // Android may leave room for the tag behind the text, as zeros that would become part of it.
    return plain.subarray(0, data.combinedSize - data.ivSize - data.tagSize);
  },
};
