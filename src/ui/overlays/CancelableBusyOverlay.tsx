import { useTranslation } from "react-i18next";
import { ActivityIndicator, Text, View } from "react-native";
import { Button } from "@/ui/Button";
import { useColors } from "@/ui/theme/theme";
import { FadingOverlay } from "./FadingOverlay";
import { useIsInFront } from "./useIsInFront";

interface CancelableBusyOverlayProps {
  visible: boolean;
  message: string;
  /** Without it there is no way to leave. */
  onCancel?: () => void;
}

/** Covers its screen, and no other, during a long operation. The caller shows and hides it. */
export function CancelableBusyOverlay({ visible, message, onCancel }: CancelableBusyOverlayProps) {
  const { t } = useTranslation();
  const colors = useColors();
  const isInFront = useIsInFront();
  return (
    <FadingOverlay visible={visible && isInFront} onRequestClose={() => {}} testID="busy-overlay">
      <View
        className="flex-1 items-center justify-center gap-5"
        style={{ backgroundColor: `${colors.bg}E6` }}
      >
        <View aria-hidden importantForAccessibility="no-hide-descendants">
          <ActivityIndicator size="large" color={colors.tabTint} />
        </View>
        <Text
          accessibilityLiveRegion="polite"
          className="px-8 text-center text-[15px] leading-[22px] text-foreground"
        >
          {message}
        </Text>
        {onCancel && <Button size="md" label={t("common.cancel")} onPress={onCancel} />}
      </View>
    </FadingOverlay>
  );
}
