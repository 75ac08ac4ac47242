import { createContext, useContext } from "react";

export const CloseSheetContext = createContext(() => {});

/** Closes the sheet around the caller, if there is one. */
export function useCloseSheet(): () => void {
  return useContext(CloseSheetContext);
}
