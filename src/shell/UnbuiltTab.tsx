import { router } from "expo-router";
import { useUIStore } from "@/diet/day/useUIStore";
import { useNoteSheetStore } from "@/today/useNoteSheetStore";
import { useFab } from "./FABHost";
import { UnbuiltScreen } from "./UnbuiltScreen";
import { type FabActionId, useFabActions } from "./useFabActions";

interface TabFab {
  primaryIds: readonly FabActionId[];
  onLongPress: () => void;
}

/** What the add button does on the tabs whose screens the app doesn't have yet. */
const TAB_FABS = {
  today: {
    primaryIds: [],
    onLongPress: () => router.push(`/add-entry?date=${useUIStore.getState().currentDate}`),
  },
  stats: { primaryIds: ["note"], onLongPress: () => useNoteSheetStore.getState().open() },
} satisfies Record<string, TabFab>;

export function UnbuiltTab({ tab }: { tab: keyof typeof TAB_FABS }) {
  const { primaryIds, onLongPress }: TabFab = TAB_FABS[tab];
  useFab({ actions: useFabActions(primaryIds), onLongPress });
  return <UnbuiltScreen />;
}
