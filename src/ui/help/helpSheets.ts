import { create } from "zustand";

export type HelpSheetKey =
  | "addEntry"
  | "addDish"
  | "addActivity"
  | "addWeight"
  | "dailyTarget"
  | "aiEstimate"
  | "aiProvider"
  | "pasteEstimate"
  | "simulation"
  | "cutPhase"
  | "events"
  | "reminders"
  | "trainingPlanNew"
  | "trainingPlan"
  | "trainingPlanWeek"
  | "trainingPlans";

interface HelpSheetStore {
  /** The help sheet on screen; there is never more than one. */
  active: HelpSheetKey | null;
  open(key: HelpSheetKey): void;
  close(): void;
}

export const useHelpSheetStore = create<HelpSheetStore>((set) => ({
  active: null,
  open: (active) => set({ active }),
  close: () => set({ active: null }),
}));

interface HelpStore<Section extends string> {
  visible: boolean;
  /** Stays as it is when the sheet closes. */
  section: Section;
  open(): void;
  close(): void;
  setSection(section: Section): void;
}

/** The state of a larger help sheet that a screen draws by itself. */
export function createHelpStore<Section extends string>(section: Section) {
  return create<HelpStore<Section>>((set) => ({
    visible: false,
    section,
    open: () => set({ visible: true }),
    close: () => set({ visible: false }),
    setSection: (chosen) => set({ section: chosen }),
  }));
}
