import { create } from "zustand";
import type { DietSources } from "./resolveDietItem";
import type { DietItem } from "./validateDietResponse";

/** What an AI proposed for the rest of today, with the library as it was then. */
export interface DietProposal extends DietSources {
  items: DietItem[];
}

interface CompleteDayState {
  /** Today, as far as is known. */
  date: string | null;
  /** Of the day that the proposal was made for. */
  signature: string | null;
  hint: string;
  allowExternal: boolean;
  providerId: string | null;
  proposal: DietProposal | null;
}

interface CompleteDayActions {
  setHint: (hint: string) => void;
  setAllowExternal: (allowExternal: boolean) => void;
  setProviderId: (providerId: string) => void;
  setProposal: (proposal: DietProposal | null) => void;
  /** A new day begins with nothing but the provider. */
  syncDate: (date: string) => void;
  /** A proposal goes when the day that it was made for has changed. */
  syncSignature: (signature: string) => void;
}

const ofOneDay = { signature: null, hint: "", allowExternal: false, proposal: null };

export const completeDayInitialState: CompleteDayState = {
  ...ofOneDay,
  date: null,
  providerId: null,
};

/** What the user has chosen and got on the way to a complete day, while the app runs. */
export const useCompleteDayStore = create<CompleteDayState & CompleteDayActions>((set) => ({
  ...completeDayInitialState,
  setHint: (hint) => set({ hint }),
  setAllowExternal: (allowExternal) => set({ allowExternal }),
  setProviderId: (providerId) => set({ providerId }),
  setProposal: (proposal) => set({ proposal }),
  syncDate: (date) =>
    set((state) => {
      if (date === state.date) return state;
      return state.date === null ? { date } : { date, ...ofOneDay };
    }),
  syncSignature: (signature) =>
    set((state) => {
      if (signature === state.signature) return state;
      return state.signature === null ? { signature } : { signature, proposal: null };
    }),
}));
