import { create } from "zustand";

interface ResetSheetStore {
  visible: boolean;
  open: () => void;
  close: () => void;
}

/** The settings' header opens the sheet that the screen draws. */
export const useResetSheetStore = create<ResetSheetStore>((set) => ({
  visible: false,
  open: () => set({ visible: true }),
  close: () => set({ visible: false }),
}));
