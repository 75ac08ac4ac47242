import { files } from "./files/files";
import type { Share } from "./share.types";

/** A text goes to the clipboard, a file to the downloads. */
export const share: Share = {
  text: (message) => navigator.clipboard.writeText(message),
  async file(uri, mimeType) {
    const place = files.locate(uri);
    const text = place && (await files.readText(place.root, place.path));
    if (text === null) throw new Error(`No such file: ${uri}`);
    const link = document.createElement("a");
    link.href = URL.createObjectURL(new Blob([text], { type: mimeType }));
    link.download = place?.path.split("/").pop() ?? "";
    link.click();
    // The browser reads it only after the click has been handled.
    setTimeout(() => URL.revokeObjectURL(link.href), 60_000);
  },
};
