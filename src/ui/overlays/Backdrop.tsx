import { Pressable, StyleSheet } from "react-native";

interface BackdropProps {
  onPress: () => void;
  /** For screen readers, where nothing else in the layer closes it. */
  accessibilityLabel?: string;
  /** The dimming of what lies behind. */
  className?: string;
}

/** Fills a layer behind its panel and takes every press beside the panel. */
export function Backdrop({ onPress, accessibilityLabel, className }: BackdropProps) {
  const isSpoken = accessibilityLabel !== undefined;
  return (
    <Pressable
      onPress={onPress}
      accessible={isSpoken}
      tabIndex={isSpoken ? 0 : -1}
      aria-hidden={!isSpoken}
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      className={className}
      style={StyleSheet.absoluteFill}
    />
  );
}
