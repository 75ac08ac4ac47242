import { create } from "zustand";

interface NoteSheetStore {
  visible: boolean;
  open: () => void;
  close: () => void;
}

export const useNoteSheetStore = create<NoteSheetStore>((set) => ({
  visible: false,
  open: () => set({ visible: true }),
  close: () => set({ visible: false }),
}));
