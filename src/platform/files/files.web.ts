import { once } from "@/values/once";
import { createFilesInStore } from "./filesInStore";

const STORE_NAME = "files";

export const files = createFilesInStore({
  readAll: (uriStart) =>
    inStore("readonly", (store) => store.getAll(IDBKeyRange.bound(uriStart, `${uriStart}\uffff`))),
  async put(file) {
    await inStore("readwrite", (store) => store.put(file));
  },
  async remove(uri) {
    await inStore("readwrite", (store) => store.delete(uri));
  },
  texts: localStorage,
});

async function inStore<Result>(
  mode: IDBTransactionMode,
  request: (store: IDBObjectStore) => IDBRequest<Result>,
): Promise<Result> {
  const transaction = (await openDatabase()).transaction(STORE_NAME, mode);
  const asked = request(transaction.objectStore(STORE_NAME));
  return new Promise((resolve, reject) => {
    transaction.oncomplete = () => resolve(asked.result);
    transaction.onabort = () => reject(transaction.error);
  });
}

const openDatabase = once(
  () =>
    new Promise<IDBDatabase>((resolve, reject) => {
      const opening = indexedDB.open("fenmora-files", 1);
      opening.onupgradeneeded = () =>
        opening.result.createObjectStore(STORE_NAME, { keyPath: "uri" });
      opening.onsuccess = () => resolve(opening.result);
      opening.onerror = () => reject(opening.error);
    }),
);
