import type { BarcodeCamera } from "./barcodeCamera.types";

const access = { isGranted: true, canAsk: true };
let shownOnCode: ((text: string) => void) | undefined;

export const barcodeCamera: BarcodeCamera = {
  takesTypedCodes: false,
  getAccess: async () => access,
  askForAccess: async () => access,
  Preview: ({ onCode }) => {
    shownOnCode = onCode;
    return null;
  },
};

/** Holds a code in front of the camera. */
export function showCode(text: string) {
  shownOnCode?.(text);
}
