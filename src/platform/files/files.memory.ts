import { createFilesInStore, type StoredFile } from "./filesInStore";

const stored = new Map<string, StoredFile>();
const texts = new Map<string, string>();

export const files = createFilesInStore({
  readAll: async (uriStart) => [...stored.values()].filter((file) => file.uri.startsWith(uriStart)),
  put: async (file) => void stored.set(file.uri, file),
  remove: async (uri) => void stored.delete(uri),
  texts: {
    getItem: (uri) => texts.get(uri) ?? null,
    setItem: (uri, text) => void texts.set(uri, text),
    removeItem: (uri) => void texts.delete(uri),
  },
});
