import FlaskConical from "lucide-react-native/icons/flask-conical";
import X from "lucide-react-native/icons/x";
import { useEffect, useState } from "react";
import { useTranslation } from "react-i18next";
import { View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useSimulationBasketStore } from "@/diet/basket/useSimulationBasketStore";
import { haptics } from "@/platform/haptics";
import { TAB_BAR_FAB_LIFT, useFabLift } from "@/shell/tabs/useFabLift";
import { type ActionSheetItem, ActionsSheet } from "@/ui/overlays/ActionsSheet";
import { startingAfresh } from "@/ui/overlays/startingAfresh";
import { FAB_GAP } from "@/ui/screen/floatingButton";
import { AnimatedView } from "@/ui/theme/animated";
import { useColors } from "@/ui/theme/theme";
import { ExtendableFab } from "./ExtendableFab";
import { toggleDayPreview } from "./toggleDayPreview";
import { useBasketActions } from "./useBasketActions";
import { useBasketFabVisibility } from "./useBasketFabVisibility";

/** The screens whose tab bar the button stands on. */
const BASKET_FAB_TAB_BAR_ROUTES = ["/", "/dishes"];

const LONG_PRESS_MS = 400;
const PREVIEW_HINT_DELAY_MS = 1000;

/** The way to the simulation basket while there is something in it, and out of its preview. */
export function SimulationBasketFab() {
  const { t } = useTranslation();
  const { simulation, simulationBg } = useColors();
  const { bottom } = useSafeAreaInsets();
  const itemsLength = useSimulationBasketStore((state) => state.items.length);
  const previewActive = useSimulationBasketStore((state) => state.previewActive);
  const { openSheet, setPreviewActive } = useSimulationBasketStore.getState();
  const [isMoreVisible, setIsMoreVisible] = useState(false);
  const { pathname, visible, rendered, hint, showHint, setShowHint } = useHintingFab(
    itemsLength,
    previewActive,
  );
  const isOverTabBar = BASKET_FAB_TAB_BAR_ROUTES.includes(pathname);
  const lift = useFabLift(isOverTabBar ? TAB_BAR_FAB_LIFT : 0, isOverTabBar);

  const press = () => {
    haptics.tapMedium();
    if (previewActive) setPreviewActive(false);
    else openSheet();
  };
  const longPress = () => {
    haptics.tapMedium();
    if (previewActive) openSheet();
    else setIsMoreVisible(true);
  };

  const Icon = previewActive ? X : FlaskConical;
  return (
    <>
      {rendered && (
        // Out of the screen, the button would make a browser's page wider.
        <View pointerEvents="box-none" className="absolute inset-0 overflow-hidden">
          <AnimatedView
            pointerEvents="box-none"
            className="absolute"
            style={[{ right: FAB_GAP, bottom: bottom + FAB_GAP }, lift]}
          >
            <ExtendableFab
              visible={visible}
              tintColor={simulation}
              backgroundColor={simulationBg}
              icon={<Icon size={24} color={simulation} />}
              badge={itemsLength || undefined}
              accessibilityLabel={t(
                previewActive ? "simulation.badgeLabelActive" : "simulation.title",
              )}
              onPress={press}
              onLongPress={longPress}
              delayLongPress={LONG_PRESS_MS}
              hint={t(`simulation.${hint}`)}
              showHint={showHint}
              onHintDismiss={() => setShowHint(false)}
            />
          </AnimatedView>
        </View>
      )}
      <QuickActions visible={isMoreVisible} onClose={() => setIsMoreVisible(false)} />
    </>
  );
}

/** The button says what it is for when the basket fills, and what else it can do in the preview. */
function useHintingFab(itemsLength: number, previewActive: boolean) {
  const [hint, setHint] = useState<"hint" | "longPressHint">("hint");
  const fab = useBasketFabVisibility({
    itemsLength,
    suppressHint: previewActive,
    onHintShow: () => setHint("hint"),
  });
  const { setShowHint } = fab;
  useEffect(() => {
    if (!previewActive) return;
    const timer = setTimeout(() => {
      setHint("longPressHint");
      setShowHint(true);
    }, PREVIEW_HINT_DELAY_MS);
    return () => {
      clearTimeout(timer);
      setShowHint(false);
    };
  }, [previewActive, setShowHint]);
  return { ...fab, hint };
}

interface QuickActionsProps {
  visible: boolean;
  onClose: () => void;
}

const QuickActions = startingAfresh(function QuickActions({ visible, onClose }: QuickActionsProps) {
  const { t } = useTranslation();
  const { simulation } = useColors();
  const { createDish, clearAll } = useBasketActions();
  const preview: ActionSheetItem = {
    label: t("simulation.badgeLabel"),
    icon: <FlaskConical size={22} color={simulation} />,
    onPress: toggleDayPreview,
  };
  return (
    <ActionsSheet
      visible={visible}
      title={t("simulation.title")}
      actions={[preview, createDish, clearAll]}
      onClose={onClose}
    />
  );
});
