import type { BarcodeCamera } from "./barcodeCamera.types";
import { expoBarcodeCamera } from "./expoBarcodeCamera";

// Without a decoder of the browser's own, the camera package would load one from another server.
const hasDecoder = "BarcodeDetector" in globalThis;

export const barcodeCamera: BarcodeCamera = {
  ...expoBarcodeCamera,
  takesTypedCodes: true,
  getAccess: async () => (hasDecoder ? expoBarcodeCamera.getAccess() : null),
};
