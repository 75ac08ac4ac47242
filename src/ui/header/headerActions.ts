import { create } from "zustand";
import { useScreenSlot } from "@/ui/screen/useScreenSlot";

/** What the list screen with focus offers to its header. */
interface HeaderActions {
  /** Removes every item of the list. */
  onRemoveAll: (() => void) | null;
  /** Refreshes the built-in foods. */
  onUpdateSystemFoods: (() => void) | null;
  onAdd: (() => void) | null;
  /** Whether the list has items, so that its filter button shows. */
  filterable: boolean;
}

const NO_ACTIONS: HeaderActions = {
  onRemoveAll: null,
  onUpdateSystemFoods: null,
  onAdd: null,
  filterable: false,
};

export const useHeaderMenuStore = create<HeaderActions>(() => NO_ACTIONS);

/**
 * Offers the screen's actions to its header while the screen has focus:
 *
 *     useHeaderActions({ onAdd: addFood, filterable: foods.length > 0 });
 */
export function useHeaderActions(actions: Partial<HeaderActions>): void {
  useScreenSlot(useHeaderMenuStore, { ...NO_ACTIONS, ...actions }, NO_ACTIONS);
}
