import ChevronLeft from "lucide-react-native/icons/chevron-left";
import ChevronRight from "lucide-react-native/icons/chevron-right";
import { Pressable } from "react-native";
import { useColors } from "@/ui/theme/theme";

interface StepChevronProps {
  to: "previous" | "next";
  label: string;
  onPress: () => void;
  disabled?: boolean;
}

/** Goes one day or month on, or back. */
export function StepChevron({ to, label, onPress, disabled = false }: StepChevronProps) {
  const { tabTint, text, divider } = useColors();
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      disabled={disabled}
      onPress={onPress}
      className="h-11 w-11 items-center justify-center active:opacity-60"
    >
      {to === "previous" ? (
        <ChevronLeft size={24} color={tabTint} />
      ) : (
        <ChevronRight size={24} color={disabled ? divider : text} />
      )}
    </Pressable>
  );
}
