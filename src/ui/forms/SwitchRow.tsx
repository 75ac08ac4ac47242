import { ActivityIndicator, Pressable, View } from "react-native";
import { RowTitle } from "@/ui/lists/RowTitle";
import { useColors } from "@/ui/theme/theme";
import { AccentSwitch } from "./AccentSwitch";

interface SwitchRowProps {
  title: string;
  subtitle?: string;
  value: boolean;
  onValueChange: (value: boolean) => void;
  disabled?: boolean;
  /** Shows a spinner beside the switch, which cannot be moved meanwhile. */
  loading?: boolean;
  /** Takes the place of the row's padding. */
  className?: string;
}

/**
 * One control for a finger and for a screen reader, since the text toggles too:
 *
 *     <SwitchRow title={t("common.doNotShowAgain")} value={isOn} onValueChange={setIsOn} />
 */
export function SwitchRow({
  title,
  subtitle,
  value,
  onValueChange,
  disabled = false,
  loading = false,
  className = "p-4",
}: SwitchRowProps) {
  const { tabTint } = useColors();
  const isDisabled = disabled || loading;
  return (
    <Pressable
      role="switch"
      aria-label={title}
      accessibilityHint={subtitle}
      aria-checked={value}
      aria-busy={loading}
      disabled={isDisabled}
      onPress={() => onValueChange(!value)}
      className={`min-h-12 flex-row items-center gap-3 active:opacity-70 ${className}`}
    >
      <View className="flex-1">
        <RowTitle title={title} subtitle={subtitle} />
      </View>
      {loading && <ActivityIndicator size="small" color={tabTint} />}
      <View aria-hidden pointerEvents="none">
        <AccentSwitch
          value={value}
          // A keyboard can still reach it.
          onValueChange={onValueChange}
          disabled={isDisabled}
          accessibilityLabel={title}
        />
      </View>
    </Pressable>
  );
}
