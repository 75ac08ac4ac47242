import type { ReactNode } from "react";
import { Pressable, type StyleProp, Text, type ViewStyle } from "react-native";
import { links } from "@/platform/links";

interface TextLinkProps {
  children: ReactNode;
  /** Opened by the system, unless there is an `onPress`. */
  url?: string;
  onPress?: () => void;
  tone?: "foreground" | "tint";
  /** The text's size, 14 pixels without it. */
  textClassName?: string;
  hitSlop?: number;
  className?: string;
  style?: StyleProp<ViewStyle>;
}

const TONES = { foreground: "font-semibold text-foreground", tint: "text-tint" };

export function TextLink({
  children,
  url,
  onPress = () => url && links.open(url),
  tone = "foreground",
  textClassName = "text-sm",
  hitSlop = 8,
  className = "",
  style,
}: TextLinkProps) {
  return (
    <Pressable
      accessibilityRole="link"
      hitSlop={hitSlop}
      onPress={onPress}
      // High enough for a comfortable touch target together with what reaches beyond it.
      className={`min-h-8 justify-center ${className}`}
      style={style}
    >
      <Text className={`underline ${TONES[tone]} ${textClassName}`}>{children}</Text>
    </Pressable>
  );
}
