/** @jsxImportSource react */
import ChevronRight from "lucide-react-native/icons/chevron-right";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { useColors } from "@/ui/theme/theme";

export interface RowCardBodyProps {
  leading?: ReactNode;
  chevron?: boolean;
  children?: ReactNode;
}

export function RowCardBody({ leading, chevron = false, children }: RowCardBodyProps) {
  const { sub } = useColors();
  if (!leading && !chevron) return <View style={styles.lines}>{children}</View>;
  return (
    <View style={styles.row}>
      {leading}
      <View style={[styles.lines, styles.beside]}>{children}</View>
      {chevron && <ChevronRight size={18} color={sub} />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: 12 },
  lines: { justifyContent: "center", gap: 2 },
  beside: { flex: 1 },
});
