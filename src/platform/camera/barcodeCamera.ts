import type { BarcodeCamera } from "./barcodeCamera.types";
import { expoBarcodeCamera } from "./expoBarcodeCamera";

export const barcodeCamera: BarcodeCamera = { ...expoBarcodeCamera, takesTypedCodes: false };
