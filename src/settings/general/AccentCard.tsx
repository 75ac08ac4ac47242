import Check from "lucide-react-native/icons/check";
import Palette from "lucide-react-native/icons/palette";
import { lazy, type ReactNode, Suspense, useState } from "react";
import { useTranslation } from "react-i18next";
import { Pressable, type StyleProp, Text, View, type ViewStyle } from "react-native";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/lists/Card";
import { startingAfresh } from "@/ui/overlays/startingAfresh";
import { ACCENT_PRESETS } from "@/ui/theme/palette";
import { useColors, useThemeStore } from "@/ui/theme/theme";

/** The colour wheel is many times the size of all other settings, and few people open it. */
const CustomColorSheet = startingAfresh(
  lazy(async () => ({ default: (await import("./CustomColorSheet")).CustomColorSheet })),
);

export function AccentCard() {
  const { t } = useTranslation();
  const colors = useColors();
  const { accentColor, setAccentColor } = useThemeStore();
  const [isCustomizing, setIsCustomizing] = useState(false);
  const isCustom = !ACCENT_PRESETS.some(({ hex }) => hex === accentColor);

  return (
    <Card className="gap-4">
      <View role="radiogroup" className="flex-row justify-between">
        {ACCENT_PRESETS.map(({ hex, swatch }) => (
          <Swatch
            key={swatch}
            label={hex ?? t("settings.accentColorDefault")}
            isSelected={hex === accentColor}
            onPress={() => setAccentColor(hex)}
            style={[
              { backgroundColor: swatch },
              hex === accentColor && { borderWidth: 2, borderColor: colors.text },
            ]}
          >
            {hex === accentColor && <Check size={18} strokeWidth={3} color="#ffffff" />}
          </Swatch>
        ))}
        <Swatch
          label={t("settings.accentColorCustom")}
          isSelected={isCustom}
          onPress={() => setIsCustomizing(true)}
          style={
            isCustom
              ? { borderWidth: 2, borderColor: colors.tabTint }
              : { borderWidth: 1.5, borderStyle: "dashed", borderColor: colors.inputBorder }
          }
        >
          <Palette size={18} color={isCustom ? colors.tabTint : colors.sub} />
        </Swatch>
      </View>
      <ButtonPreview />
      <Suspense>
        <CustomColorSheet visible={isCustomizing} onClose={() => setIsCustomizing(false)} />
      </Suspense>
    </Card>
  );
}

interface SwatchProps {
  label: string;
  isSelected: boolean;
  onPress: () => void;
  style: StyleProp<ViewStyle>;
  children?: ReactNode;
}

function Swatch({ label, isSelected, onPress, style, children }: SwatchProps) {
  return (
    <Pressable
      role="radio"
      aria-label={label}
      aria-checked={isSelected}
      onPress={onPress}
      hitSlop={{ top: 8, bottom: 8, left: 2, right: 2 }}
      className="h-9 w-9 items-center justify-center rounded-full active:opacity-70"
      style={style}
    >
      {children}
    </Pressable>
  );
}

function ButtonPreview() {
  const { t } = useTranslation();
  const preview = {
    label: t("settings.accentColorPreview"),
    size: "md",
    className: "flex-1",
    tabIndex: -1,
  } as const;
  return (
    <View className="gap-2">
      <Text className="text-[13px] leading-[18px] text-tint">
        {t("settings.accentColorPreviewHint")}
      </Text>
      <View aria-hidden pointerEvents="none" className="flex-row gap-2">
        <Button variant="secondary" {...preview} />
        <Button {...preview} />
      </View>
    </View>
  );
}
