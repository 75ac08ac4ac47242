import type { ReactNode } from "react";
import { Text } from "react-native";

/** Stands at the right end of a section's header, as its `action`. */
export function SectionHint({ children }: { children: ReactNode }) {
  return (
    <Text numberOfLines={1} className="shrink text-xs text-muted">
      {children}
    </Text>
  );
}
