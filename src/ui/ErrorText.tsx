import { Text } from "react-native";

interface ErrorTextProps {
  children: string;
  /** Placement of the text. */
  className?: string;
}

/** Says what is wrong with what stands above it. A screen reader says it as soon as it appears. */
export function ErrorText({ children, className = "" }: ErrorTextProps) {
  return (
    <Text
      accessibilityRole="alert"
      // On the phone the role alone isn't announced.
      accessibilityLiveRegion="polite"
      className={`text-[13px] leading-[18px] text-error ${className}`}
    >
      {children}
    </Text>
  );
}
