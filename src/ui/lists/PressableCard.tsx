import type { ReactNode } from "react";
import { Pressable, type PressableProps } from "react-native";
import { usePressScale } from "@/ui/theme/motion";
import { Card, type CardProps } from "./Card";

interface PressableCardProps
  extends Omit<PressableProps, "children" | "style">,
    Pick<CardProps, "padding" | "elevated" | "variant" | "className" | "style"> {
  children?: ReactNode;
}

/** What isn't said of the card goes to the pressable around it. */
export function PressableCard({
  padding,
  elevated,
  variant,
  className = "",
  style,
  onPressIn,
  onPressOut,
  children,
  ...pressableProps
}: PressableCardProps) {
  const press = usePressScale(0.98);
  const { margins, others } = splitMargins(className);
  return (
    <Pressable
      accessibilityRole="button"
      {...pressableProps}
      className={margins}
      onPressIn={(event) => {
        press.onPressIn();
        onPressIn?.(event);
      }}
      onPressOut={(event) => {
        press.onPressOut();
        onPressOut?.(event);
      }}
    >
      <Card
        padding={padding}
        elevated={elevated}
        variant={variant}
        className={others}
        style={[press.style, style]}
      >
        {children}
      </Card>
    </Pressable>
  );
}

const MARGIN_CLASS = /^-?m[trblxy]?-/;

/** Margins stay outside of what shrinks under the finger. */
export function splitMargins(className: string) {
  const words = className.split(/\s+/);
  return {
    margins: words.filter((word) => MARGIN_CLASS.test(word)).join(" "),
    others: words.filter((word) => !MARGIN_CLASS.test(word)).join(" "),
  };
}
