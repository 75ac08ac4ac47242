import { create } from "zustand";

interface NoteSheetStore {
  visible: boolean;
  /** Counts the openings, so that each can start afresh. */
  opening: number;
  open: () => void;
  close: () => void;
}

export const useNoteSheetStore = create<NoteSheetStore>((set) => ({
  visible: false,
  opening: 0,
  open: () => set(({ opening }) => ({ visible: true, opening: opening + 1 })),
  close: () => set({ visible: false }),
}));
