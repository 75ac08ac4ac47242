import { create } from "zustand";

interface SheetStore {
  visible: boolean;
  open: () => void;
  close: () => void;
}

/** For a sheet that is opened from elsewhere than where it is drawn. */
export function createSheetStore() {
  return create<SheetStore>((set) => ({
    visible: false,
    open: () => set({ visible: true }),
    close: () => set({ visible: false }),
  }));
}
