import { ActivityIndicator, Switch, Text, View } from "react-native";
import { useColors } from "./theme";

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
  const colors = useColors();
  const isDisabled = disabled || loading;
  return (
    <View className={`flex-row items-center gap-3 ${className}`}>
      <View className="flex-1">
        <Text className="text-[15px] leading-5 text-foreground">{title}</Text>
        {subtitle ? <Text className="mt-0.5 text-xs text-muted">{subtitle}</Text> : null}
      </View>
      {loading && <ActivityIndicator size="small" color={colors.tabTint} />}
      <Switch
        value={value}
        onValueChange={onValueChange}
        disabled={isDisabled}
        accessibilityLabel={title}
        accessibilityHint={subtitle}
        trackColor={{ false: colors.divider, true: colors.tabTint }}
        thumbColor="#ffffff"
        {...BROWSER_COLORS}
        className={isDisabled ? "h-11 opacity-50" : "h-11"}
      />
    </View>
  );
}

/** A browser gives the moved thumb a colour of its own. */
const BROWSER_COLORS = { activeThumbColor: "#ffffff" };
