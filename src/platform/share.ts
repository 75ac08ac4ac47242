import { isAvailableAsync, shareAsync } from "expo-sharing";
import { Share as SystemShare } from "react-native";
import type { Share } from "./share.types";

export const share: Share = {
  async text(message) {
    await SystemShare.share({ message });
  },
  async file(uri, mimeType) {
    // Without anything to share with, the file stays where it is.
    if (await isAvailableAsync()) await shareAsync(uri, { mimeType });
  },
};
