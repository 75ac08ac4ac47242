import { useEffect, useState } from "react";
import { appState } from "@/platform/appState";
import { barcodeCamera } from "@/platform/camera/barcodeCamera";
import type { CameraAccess } from "@/platform/camera/barcodeCamera.types";
import { logFailure } from "@/platform/logFailure";

type Access = CameraAccess | null | undefined;

/** Undefined until it is known, null where the camera cannot read codes. */
export function useCameraAccess(): [access: Access, ask: () => void] {
  const [access, setAccess] = useState<Access>();

  useEffect(() => {
    const read = () => {
      barcodeCamera.getAccess().then(setAccess, logFailure("Reading the camera's access"));
    };
    read();
    // The user may have been to the system's settings.
    return appState.onActivate(read);
  }, []);

  const ask = () => {
    barcodeCamera.askForAccess().then(setAccess, logFailure("Asking for the camera"));
  };
  return [access, ask];
}
