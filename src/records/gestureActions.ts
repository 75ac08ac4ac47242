import type { ParseKeys } from "i18next";
import { createPersistedStore } from "@/platform/storage/createPersistedStore";

/** What the gestures of the Today screen do, each a key of `GESTURE_ACTIONS`. */
interface GestureActionState {
  swipeLeftAction: string;
  plusLongPressAction: string;
  profileLongPressAction: string;
  setSwipeLeftAction: (key: string) => void;
  setPlusLongPressAction: (key: string) => void;
  setProfileLongPressAction: (key: string) => void;
  reset: () => void;
}

const DEFAULTS = {
  swipeLeftAction: "food-library",
  plusLongPressAction: "add-entry",
  profileLongPressAction: "profile",
};

/** A backup holds what each of them does. */
export const GESTURES = Object.keys(DEFAULTS) as (keyof typeof DEFAULTS)[];

export const useGestureActionStore = createPersistedStore<GestureActionState>({
  key: "swipe-action-storage",
  version: 1,
  create: (set) => ({
    ...DEFAULTS,
    setSwipeLeftAction: (key) => set({ swipeLeftAction: key }),
    setPlusLongPressAction: (key) => set({ plusLongPressAction: key }),
    setProfileLongPressAction: (key) => set({ profileLongPressAction: key }),
    reset: () => set(DEFAULTS),
  }),
  migrate: (stored) => {
    const renamed = { ...stored };
    for (const field of ["swipeLeftAction", "plusLongPressAction"]) {
      if (renamed[field] === "add-activity") renamed[field] = "add-entry";
    }
    return renamed;
  },
});

interface GestureAction {
  key: string;
  labelKey: ParseKeys;
  /** The way to its screen on the day that is shown. */
  route: ((date: string) => string) | null;
}

/** In the order in which they are offered. */
export const GESTURE_ACTIONS: readonly GestureAction[] = [
  { key: "none", labelKey: "settings.gestureActionNone", route: null },
  { key: "add-entry", labelKey: "today.addFood", route: (date) => `/add-entry?date=${date}` },
  {
    key: "scan-barcode",
    labelKey: "foodLookup.scanBarcode",
    route: (date) => `/add-entry?date=${date}&scan=1`,
  },
  {
    key: "add-event",
    labelKey: "events.addEvent",
    route: () => "/events?tab=events&add=event",
  },
  {
    key: "ai-estimate",
    labelKey: "aiEstimate.fabAction",
    route: (date) => `/ai-estimate?date=${date}`,
  },
  { key: "import", labelKey: "import.pasteTitle", route: (date) => `/import?date=${date}` },
  { key: "food-library", labelKey: "foodLibrary.title", route: () => "/food-library" },
  { key: "history", labelKey: "tabs.history", route: () => "/history" },
  { key: "events", labelKey: "events.title", route: () => "/events" },
  { key: "stats", labelKey: "tabs.stats", route: () => "/stats" },
  { key: "profile", labelKey: "tabs.profile", route: () => "/profile" },
  { key: "account", labelKey: "account.title", route: () => "/account" },
  { key: "settings", labelKey: "settings.title", route: () => "/settings" },
];

/** Null where the gesture does nothing. */
export function gestureActionRoute(key: string, date: string): string | null {
  return GESTURE_ACTIONS.find((action) => action.key === key)?.route?.(date) ?? null;
}
