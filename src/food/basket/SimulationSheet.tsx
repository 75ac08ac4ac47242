import { usePathname } from "expo-router";
import Utensils from "lucide-react-native/icons/utensils";
import { useEffect, useRef, useState } from "react";
import { useTranslation } from "react-i18next";
import { useDatabase } from "@/db/live/DatabaseProvider";
import { useSimulationBasketStore } from "@/diet/basket/useSimulationBasketStore";
import { useToday } from "@/diet/day/useToday";
import { useUIStore } from "@/diet/day/useUIStore";
import { FormActionBar } from "@/ui/forms/FormActionBar";
import { useSaveGuard } from "@/ui/forms/useSaveGuard";
import { FieldHelpSheet } from "@/ui/help/FieldHelpSheet";
import { HelpButton } from "@/ui/help/HelpButton";
import { type ActionSheetItem, ActionsSheet } from "@/ui/overlays/ActionsSheet";
import { BottomSheet } from "@/ui/overlays/BottomSheet";
import { startingAfresh } from "@/ui/overlays/startingAfresh";
import { useColors } from "@/ui/theme/theme";
import { useHeld } from "@/ui/useHeld";
import { todayISO } from "@/values/dates";
import { BasketContent } from "./BasketContent";
import { ShareBasketButton } from "./ShareBasketButton";
import { toggleDayPreview } from "./toggleDayPreview";
import { useBasketActions } from "./useBasketActions";

/** The simulation basket. The root holds the sheet for the whole app. */
export function SimulationSheet() {
  useEndOfPreview();
  useClosingByLinks();
  const visible = useSimulationBasketStore((state) => state.sheetVisible);
  return <BasketSheet visible={visible} />;
}

/** The basket is only ever tried out on today. */
function useEndOfPreview() {
  const isShown = useSimulationBasketStore((state) => state.previewActive);
  const isToday = useToday() === useUIStore((state) => state.currentDate);
  useEffect(() => {
    if (isShown && !isToday) useSimulationBasketStore.getState().setPreviewActive(false);
  }, [isShown, isToday]);
}

/** A link leads to another screen, which the sheet would cover. */
function useClosingByLinks() {
  const pathname = usePathname();
  const lastPathname = useRef(pathname);
  useEffect(() => {
    if (lastPathname.current === pathname) return;
    lastPathname.current = pathname;
    const { sheetFollows, openSheet, closeSheet } = useSimulationBasketStore.getState();
    if (sheetFollows) openSheet();
    else closeSheet();
  }, [pathname]);
}

const BasketSheet = startingAfresh(function BasketSheet({ visible }: { visible: boolean }) {
  const { t } = useTranslation();
  const { simulation } = useColors();
  const basket = useSimulationBasketStore();
  const { closeSheet } = basket;
  const [isMoreVisible, setIsMoreVisible] = useState(false);
  const { save: logEverything, isSaving } = useLogEverything();
  // Items that leave one after another would let the sheet shrink step by step.
  const { items, previewActive } = useHeld(basket, isSaving || !visible);
  const actions = useMoreActions(logEverything);
  return (
    <>
      <BottomSheet
        visible={visible}
        title={t("simulation.title")}
        headerRight={
          <>
            {items.length > 0 && <ShareBasketButton />}
            <HelpButton sheetKey="simulation" size={18} compact />
          </>
        }
        onClose={closeSheet}
        saving={isSaving}
        scroll={false}
        footer={
          <FormActionBar
            mainLabel={t(previewActive ? "simulation.badgeLabelActive" : "simulation.badgeLabel")}
            mainColor={simulation}
            mainDisabled={items.length === 0}
            mainLoading={isSaving}
            onMain={() => {
              closeSheet();
              toggleDayPreview();
            }}
            onBack={closeSheet}
            backAccessibilityLabel={t("common.cancel")}
            onMore={items.length > 0 ? () => setIsMoreVisible(true) : undefined}
            moreAccessibilityLabel={t("simulation.moreActions")}
          />
        }
      >
        <BasketContent items={items} />
      </BottomSheet>
      <ActionsSheet
        visible={isMoreVisible}
        title={t("simulation.moreActions")}
        actions={actions}
        onClose={() => setIsMoreVisible(false)}
      />
      <FieldHelpSheet
        sheetKey="simulation"
        titleKey="simulation.helpTitle"
        i18nNamespacePrefix="simulation"
        fieldKeys={["overview", "totals", "actions", "deactivate"]}
      />
    </>
  );
});

/** Logs the active items one by one: what is logged when one fails stays logged. */
function useLogEverything() {
  const db = useDatabase();
  return useSaveGuard(async () => {
    const { items, logItem, closeSheet } = useSimulationBasketStore.getState();
    const today = todayISO();
    for (const { id, active } of items) if (active) await logItem(db, id, today);
    return closeSheet;
  });
}

function useMoreActions(logEverything: () => void): ActionSheetItem[] {
  const { t } = useTranslation();
  const { text } = useColors();
  const { createDish, clearAll, hasActiveItems } = useBasketActions();
  const log: ActionSheetItem = {
    label: t("simulation.applyAll"),
    icon: <Utensils size={22} color={text} />,
    onPress: logEverything,
    disabled: !hasActiveItems,
  };
  return [log, createDish, { ...clearAll, destructive: true }];
}
