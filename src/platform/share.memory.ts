import type { Share } from "./share.types";

/** The texts and the addresses of files shared so far; a test empties the list when it starts. */
export const sharedThings: string[] = [];

export const share: Share = {
  text: async (message) => void sharedThings.push(message),
  file: async (uri) => void sharedThings.push(uri),
};
