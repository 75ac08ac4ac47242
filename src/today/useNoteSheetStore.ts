/*
 * Creates one sheet store when the module loads, shared by its importers.
 */
import { createSheetStore } from "@/ui/overlays/createSheetStore";

export const useNoteSheetStore = createSheetStore();
