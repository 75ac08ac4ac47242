import { getDocumentAsync } from "expo-document-picker";
import type { PickDocuments } from "./pickDocuments.types";

export const pickDocuments: PickDocuments = async ({ types, multiple = false }) => {
  const { assets } = await getDocumentAsync({ type: [...types], multiple, base64: false });
  return (assets ?? []).map(({ uri, name, mimeType, size }) => ({
    uri,
    name,
    mimeType: mimeType || null,
    sizeBytes: size ?? null,
  }));
};
