import Minus from "lucide-react-native/icons/minus";
import Plus from "lucide-react-native/icons/plus";
import { useTranslation } from "react-i18next";
import { Pressable, type PressableProps } from "react-native";
import { memoControl } from "@/ui/memoControl";
import { useColors } from "@/ui/theme/theme";

/** Every press property goes to the pressable. */
interface StepperButtonProps extends Omit<PressableProps, "children" | "style"> {
  direction: "dec" | "inc";
  size?: number;
  /** #rrggbb in place of the accent. */
  color?: string;
}

export const StepperButton = memoControl(function StepperButton({
  direction,
  size = 40,
  color,
  disabled = false,
  ...pressableProps
}: StepperButtonProps) {
  const { t } = useTranslation();
  const colors = useColors();
  const Icon = direction === "dec" ? Minus : Plus;
  return (
    <Pressable
      role="button"
      aria-label={t(direction === "dec" ? "common.decrease" : "common.increase")}
      hitSlop={Math.max(6, (MIN_TOUCH_SIZE - size) / 2)}
      {...pressableProps}
      disabled={disabled}
      className={`items-center justify-center rounded-control ${disabled ? "opacity-40" : "active:opacity-80"}`}
      style={{ width: size, height: size, backgroundColor: color ?? colors.tabTint }}
    >
      <Icon size={Math.round(size * 0.5)} color="#ffffff" />
    </Pressable>
  );
});

const MIN_TOUCH_SIZE = 48;
