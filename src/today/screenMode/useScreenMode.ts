import { useMemo, useState } from "react";
import type { PhaseReason } from "@/diet/modes/dayModes";
import { useColors } from "@/ui/theme/theme";
import {
  activeOverlayModes,
  type OverlayMode,
  resolveScreenMode,
  type ScreenModeInput,
  screenModeColor,
} from "./resolveScreenMode";

/** The state that tints the whole Today screen. */
export interface ScreenMode {
  mode: OverlayMode | PhaseReason | null;
  active: boolean;
  /** Without a mode that of the last one, in which its tint fades away. */
  color: string;
  overlays: { mode: OverlayMode; color: string }[];
  /** What changes the day's targets, also when an overlay tints the screen. */
  day: { mode: PhaseReason; color: string } | null;
}

export function useScreenMode({ ultra, planned, simulation, reason }: ScreenModeInput): ScreenMode {
  const palette = useColors();
  const resolved = useMemo(() => {
    const input = { ultra, planned, simulation, reason };
    const colored = <Mode extends string>(mode: Mode) => ({
      mode,
      color: screenModeColor(mode, palette),
    });
    const mode = resolveScreenMode(input);
    return {
      mode,
      active: mode !== null,
      color: mode === null ? null : screenModeColor(mode, palette),
      overlays: activeOverlayModes(input).map(colored),
      day: reason === null ? null : colored(reason),
    };
  }, [ultra, planned, simulation, reason, palette]);

  const [lastColor, setLastColor] = useState(resolved.color ?? palette.info);
  if (resolved.color !== null && resolved.color !== lastColor) setLastColor(resolved.color);
  return useMemo(
    () => ({ ...resolved, color: resolved.color ?? lastColor }),
    [resolved, lastColor],
  );
}
