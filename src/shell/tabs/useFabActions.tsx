import { router } from "expo-router";
import type { ParseKeys } from "i18next";
import type { LucideIcon } from "lucide-react-native";
import CalendarPlus from "lucide-react-native/icons/calendar-plus";
import ChefHat from "lucide-react-native/icons/chef-hat";
import ClipboardList from "lucide-react-native/icons/clipboard-list";
import ClipboardPaste from "lucide-react-native/icons/clipboard-paste";
import Library from "lucide-react-native/icons/library";
import Sparkles from "lucide-react-native/icons/sparkles";
import SportShoe from "lucide-react-native/icons/sport-shoe";
import StickyNote from "lucide-react-native/icons/sticky-note";
import Utensils from "lucide-react-native/icons/utensils";
import Weight from "lucide-react-native/icons/weight";
import { useMemo } from "react";
import { useTranslation } from "react-i18next";
import { useUIStore } from "@/diet/day/useUIStore";
import { useNoteSheetStore } from "@/today/useNoteSheetStore";
import type { ActionSheetItem } from "@/ui/overlays/ActionsSheet";
import type { Palette } from "@/ui/theme/palette";
import { useColors } from "@/ui/theme/theme";
import { useStableCallback } from "@/ui/useStableCallback";
import { useActivePlanId } from "../useActivePlanId";

const GROUPS = [
  ["session", "plan", "event"],
  ["import", "ai", "library"],
  ["note", "weight"],
  ["createDish", "food"],
] as const;

export type FabActionId = (typeof GROUPS)[number][number];

interface FabAction {
  labelKey: ParseKeys;
  Icon: LucideIcon;
  color: keyof Palette;
  /** `date` is the day that the Today screen shows. */
  press: (date: string, planId: string | null) => void;
}

const ACTIONS: Record<FabActionId, FabAction> = {
  food: {
    labelKey: "today.addFood",
    Icon: Utensils,
    color: "fabFood",
    press: (date) => router.push(`/add-entry?date=${date}`),
  },
  createDish: {
    labelKey: "dishes.createDish",
    Icon: ChefHat,
    color: "dishBasket",
    press: () => router.push("/add-dish"),
  },
  event: {
    labelKey: "events.addEvent",
    Icon: CalendarPlus,
    color: "fabEvent",
    press: () => router.push("/events?tab=events&add=event"),
  },
  session: {
    labelKey: "events.addSession",
    Icon: SportShoe,
    color: "fabSession",
    press: () => router.push("/events?tab=sessions&add=session"),
  },
  plan: {
    labelKey: "events.viewTrainingPlan",
    Icon: ClipboardList,
    color: "fabPlan",
    press: (_, planId) => router.push(planId === null ? "/training-plan-new" : "/training-plan"),
  },
  weight: {
    labelKey: "today.addWeight",
    Icon: Weight,
    color: "fabWeight",
    press: () => router.push("/add-weight"),
  },
  note: {
    labelKey: "today.addNote",
    Icon: StickyNote,
    color: "fabNote",
    press: () => useNoteSheetStore.getState().open(),
  },
  import: {
    labelKey: "import.pasteTitle",
    Icon: ClipboardPaste,
    color: "fabImport",
    press: (date) => router.push(`/import?date=${date}`),
  },
  ai: {
    labelKey: "aiEstimate.fabAction",
    Icon: Sparkles,
    color: "fabAi",
    press: (date) => router.push(`/ai-estimate?date=${date}`),
  },
  library: {
    labelKey: "foodLibrary.title",
    Icon: Library,
    color: "fabLibrary",
    press: () => router.push("/food-library"),
  },
};

/**
 * The add actions in the order that suits a screen. The sheet opens at the thumb, so `primaryIds`
 * (keep the list the same between renders) come last in their groups, the first one at the very end;
 * with `primaryGroupLast` their groups come last as well.
 */
export function useFabActions(
  primaryIds: readonly FabActionId[],
  overrides: Partial<Record<FabActionId, () => void>> = {},
  primaryGroupLast = false,
): ActionSheetItem[] {
  const { t } = useTranslation();
  const colors = useColors();
  const planId = useActivePlanId();
  const press = useStableCallback((id: FabActionId) => {
    const override = overrides[id];
    if (override) override();
    else ACTIONS[id].press(useUIStore.getState().currentDate, planId ?? null);
  });

  return useMemo(() => {
    const isOffered = (id: FabActionId) => id !== "plan" || planId !== undefined;
    const groups = orderFabActions(primaryIds, primaryGroupLast).map((ids) =>
      ids.filter(isOffered),
    );
    return groups.flatMap((ids, groupIndex) =>
      ids.map((id, index) => {
        const { labelKey, Icon, color } = ACTIONS[id];
        const isNewPlan = id === "plan" && planId === null;
        return {
          label: t(isNewPlan ? "events.generateTrainingPlan" : labelKey),
          icon: <Icon size={22} color={colors[color]} />,
          onPress: () => press(id),
          separatorBefore: groupIndex > 0 && index === 0,
        };
      }),
    );
  }, [t, colors, planId, primaryIds, primaryGroupLast, press]);
}

function orderFabActions(
  primaryIds: readonly FabActionId[],
  primaryGroupLast: boolean,
): FabActionId[][] {
  const isPrimary = (id: FabActionId) => primaryIds.includes(id);
  const groups = GROUPS.map((group: readonly FabActionId[]) => [
    ...group.filter((id) => !isPrimary(id)),
    ...primaryIds.filter((id) => group.includes(id)).reverse(),
  ]);
  if (!primaryGroupLast) return groups;
  return [
    ...groups.filter((ids) => !ids.some(isPrimary)),
    ...groups.filter((ids) => ids.some(isPrimary)),
  ];
}
