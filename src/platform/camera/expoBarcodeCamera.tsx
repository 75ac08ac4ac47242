import { Camera, CameraView, type PermissionResponse } from "expo-camera";
import type { BarcodeCamera, CameraAccess } from "./barcodeCamera.types";

export const expoBarcodeCamera: Omit<BarcodeCamera, "takesTypedCodes"> = {
  getAccess: async () => readAccess(await Camera.getCameraPermissionsAsync()),
  askForAccess: async () => readAccess(await Camera.requestCameraPermissionsAsync()),
  Preview: ({ onCode }) => (
    <CameraView
      style={{ flex: 1 }}
      barcodeScannerSettings={PRODUCT_CODES}
      onBarcodeScanned={onCode && (({ data }) => onCode(data))}
    />
  ),
};

const PRODUCT_CODES = { barcodeTypes: ["ean13" as const, "upc_a" as const] };

function readAccess({ granted, canAskAgain }: PermissionResponse): CameraAccess {
  return { isGranted: granted, canAsk: canAskAgain };
}
