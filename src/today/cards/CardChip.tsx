import type { LucideIcon } from "lucide-react-native";
import { Pressable } from "react-native";
import { Badge } from "@/ui/lists/Badge";
import { memoControl } from "@/ui/memoControl";

interface CardChipProps {
  label?: string;
  Icon: LucideIcon;
  color: string;
  /** That of all lines without it. */
  borderColor?: string;
  spokenLabel: string;
  onPress: () => void;
}

/** A badge on the calorie card that leads somewhere. */
export const CardChip = memoControl(function CardChip({
  label,
  Icon,
  color,
  borderColor,
  spokenLabel,
  onPress,
}: CardChipProps) {
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={spokenLabel}
      hitSlop={8}
      onPress={onPress}
    >
      <Badge
        bordered
        size="large"
        {...(label ? { label } : { accessibilityLabel: spokenLabel })}
        icon={<Icon size={13} color={color} />}
        textColor={color}
        borderColor={borderColor}
      />
    </Pressable>
  );
});
