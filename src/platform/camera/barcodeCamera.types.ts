import type { ComponentType } from "react";

export interface CameraAccess {
  isGranted: boolean;
  /** Whether the system would still ask the user. */
  canAsk: boolean;
}

interface PreviewProps {
  /** Gets the text of each product code in sight, many times a second. The same function always. */
  onCode?: (text: string) => void;
}

/** Reads the codes of products. */
export interface BarcodeCamera {
  /** Whether codes have to be typed at times: not every browser reads them from a camera. */
  takesTypedCodes: boolean;
  /** Null where the camera cannot read codes. */
  getAccess(): Promise<CameraAccess | null>;
  askForAccess(): Promise<CameraAccess | null>;
  /** What the camera sees; it fills its parent. */
  Preview: ComponentType<PreviewProps>;
}
