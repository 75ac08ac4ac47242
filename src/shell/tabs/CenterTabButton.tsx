import Plus from "lucide-react-native/icons/plus";
import { useTranslation } from "react-i18next";
import { View } from "react-native";
import { haptics } from "@/platform/haptics";
import { FAB_SIZE } from "@/ui/screen/floatingButton";
import { AnimatedPressable } from "@/ui/theme/animated";
import { usePressScale } from "@/ui/theme/motion";
import { useFABHost } from "./FABHost";

const LONG_PRESS_MS = 400;
/** How far the button rises above its place in the tab bar. */
const RISE = 35;

/** The add button in the middle of the tab bar: it does what the tab in front asks of it. */
export function CenterTabButton() {
  const { t } = useTranslation();
  const { config, openActionsSheet } = useFABHost();
  const { style, onPressIn, onPressOut } = usePressScale(0.92);
  return (
    <View pointerEvents="box-none" className="flex-1 items-center">
      <AnimatedPressable
        accessibilityRole="button"
        accessibilityLabel={t("common.add")}
        delayLongPress={LONG_PRESS_MS}
        onPressIn={() => {
          onPressIn();
          haptics.tapMedium();
        }}
        onPressOut={onPressOut}
        onPress={config?.onPress ?? openActionsSheet}
        onLongPress={() => {
          haptics.tapMedium();
          config?.onLongPress?.();
        }}
        className="items-center justify-center rounded-control bg-tint"
        style={[{ width: FAB_SIZE, height: FAB_SIZE, marginTop: -RISE }, style]}
      >
        <Plus size={26} color="#ffffff" />
      </AnimatedPressable>
    </View>
  );
}
