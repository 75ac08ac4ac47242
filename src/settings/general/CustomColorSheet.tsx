import { useState } from "react";
import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import ColorPicker, { BrightnessSlider, Panel3 } from "reanimated-color-picker";
import { FormActionBar } from "@/ui/forms/FormActionBar";
import { BottomSheet } from "@/ui/overlays/BottomSheet";
import { useColors, useThemeStore } from "@/ui/theme/theme";

interface CustomColorSheetProps {
  visible: boolean;
  onClose: () => void;
}

const WHEEL_SIZE = 240;

/** Lets the user pick any accent colour, starting at the present one. */
export function CustomColorSheet({ visible, onClose }: CustomColorSheetProps) {
  const { t } = useTranslation();
  const [startColor] = useState(useColors().tabTint);
  const [color, setColor] = useState(startColor);

  const save = () => {
    useThemeStore.getState().setAccentColor(color);
    onClose();
  };

  return (
    <BottomSheet
      visible={visible}
      title={t("settings.accentColorCustom")}
      onClose={onClose}
      // A drag on the wheel would scroll the body.
      scroll={false}
      footer={
        <FormActionBar
          mainLabel={t("common.save")}
          mainColor={color}
          onMain={save}
          onBack={onClose}
          backAccessibilityLabel={t("common.cancel")}
        />
      }
    >
      <ColorPicker
        value={startColor}
        // The picker may add two digits of alpha.
        onCompleteJS={({ hex }) => setColor(hex.slice(0, 7).toLowerCase())}
        colorAnnouncementFormat="hex"
      >
        <View className="items-center gap-4 pb-2">
          <Text className="text-xl font-semibold text-foreground">{color}</Text>
          <Panel3
            style={{ width: WHEEL_SIZE }}
            accessibilityLabel={t("settings.accentColorWheel")}
            // Its own hint is English.
            accessibilityHint=""
          />
          <BrightnessSlider
            style={{ width: WHEEL_SIZE }}
            accessibilityLabel={t("settings.accentColorBrightness")}
          />
        </View>
      </ColorPicker>
    </BottomSheet>
  );
}
