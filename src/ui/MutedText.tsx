import type { ReactNode } from "react";
import { Text } from "react-native";

interface MutedTextProps {
  children: ReactNode;
  /** "small" stands beside what it explains, "fine" is what few people need to read. */
  size?: keyof typeof SIZES;
  /** Placement of the text. */
  className?: string;
}

const SIZES = {
  medium: "text-sm",
  small: "text-[13px] leading-[18px]",
  fine: "text-xs leading-[18px]",
};

/** A paragraph that explains: how something works, what is missing, what comes next. */
export function MutedText({ children, size = "medium", className = "" }: MutedTextProps) {
  return <Text className={`${SIZES[size]} text-muted ${className}`}>{children}</Text>;
}
