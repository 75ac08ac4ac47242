import { createPersistedStore } from "@/platform/storage/createPersistedStore";

interface AutoMealState {
  /** What the profile of this phone wanted when the log last followed it; null before that. */
  followedKcal: number | null;
}

export const useAutoMealStore = createPersistedStore<AutoMealState>({
  key: "auto-meal-storage",
  create: () => ({ followedKcal: null }),
});
