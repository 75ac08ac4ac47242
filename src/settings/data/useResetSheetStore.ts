import { createSheetStore } from "@/ui/overlays/createSheetStore";

/** The settings' header opens the sheet that the screen draws. */
export const useResetSheetStore = createSheetStore();
