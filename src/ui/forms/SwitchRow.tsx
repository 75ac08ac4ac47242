import { ActivityIndicator, Text, View } from "react-native";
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
  return (
    <View className={`min-h-[44px] flex-row items-center gap-3 ${className}`}>
      <View className="flex-1">
        <Text className="text-[15px] leading-5 text-foreground">{title}</Text>
        {subtitle ? <Text className="mt-0.5 text-xs text-muted">{subtitle}</Text> : null}
      </View>
      {loading && <ActivityIndicator size="small" color={tabTint} />}
      {/* The switch's touch target reaches into the row's padding. */}
      <View className="-my-3">
        <AccentSwitch
          value={value}
          onValueChange={onValueChange}
          disabled={disabled || loading}
          accessibilityLabel={title}
          accessibilityHint={subtitle}
        />
      </View>
    </View>
  );
}
