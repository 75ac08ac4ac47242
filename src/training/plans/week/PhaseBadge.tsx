import type { ComponentProps } from "react";
import { Badge } from "@/ui/lists/Badge";
import { mixHex, type Palette } from "@/ui/theme/palette";
import { useColors } from "@/ui/theme/theme";

interface PhaseBadgeProps {
  /** A phase, or whatever another version of the app has stored in its place. */
  phase: string;
  label: string;
  size?: ComponentProps<typeof Badge>["size"];
}

/** What a week of a plan is for. */
export function PhaseBadge({ phase, label, size }: PhaseBadgeProps) {
  const colors = useColors();
  const color = colors[PHASE_COLORS.get(phase) ?? "tabTint"];
  return (
    <Badge
      label={label}
      size={size}
      textColor={color}
      bgColor={mixHex(color, colors.card, BACKGROUND_SHARE)}
    />
  );
}

const BACKGROUND_SHARE = 0.15;

const PHASE_COLORS = new Map<string, keyof Palette>([
  ["easy", "success"],
  ["taper", "warning"],
  ["event", "dangerStrong"],
  ["recovery", "info"],
]);
