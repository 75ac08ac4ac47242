import { type PhaseReason, PRE_EVENT_TAG_COLOR } from "@/diet/modes/dayModes";
import { FUEL_TIER_COLOR } from "@/records/fuelTiers";
import { sessionStatusColor } from "@/ui/theme/badgeColors";
import type { Palette } from "@/ui/theme/palette";
import { getTagColorHex } from "@/values/tagColors";

const OVERLAY_MODES = ["ultra", "planned", "simulation"] as const;

/** A state that lies over the day, whatever the day's own mode is. */
export type OverlayMode = (typeof OVERLAY_MODES)[number];

export interface ScreenModeInput extends Record<OverlayMode, boolean> {
  /** What changes the day's targets. */
  reason: PhaseReason | null;
}

/** What tints the screen. An overlay wins over the day's reason. */
export function resolveScreenMode(input: ScreenModeInput): OverlayMode | PhaseReason | null {
  return activeOverlayModes(input)[0] ?? input.reason;
}

/** The first one wins. */
export function activeOverlayModes(input: ScreenModeInput): OverlayMode[] {
  return OVERLAY_MODES.filter((mode) => input[mode]);
}

export function screenModeColor(mode: string, palette: Palette): string {
  return OVERLAY_COLORS[mode]?.(palette) ?? deficitReasonColor(mode, palette) ?? palette.info;
}

export function deficitReasonColor(reason: string | null, palette: Palette): string | undefined {
  return REASON_COLORS[reason ?? ""]?.(palette);
}

type ColorOf = (palette: Palette) => string;
type Colors = Partial<Record<string, ColorOf>>;

const OVERLAY_COLORS: Colors = {
  ultra: () => getTagColorHex(FUEL_TIER_COLOR.ultra),
  planned: (palette) => sessionStatusColor("planned", palette),
  simulation: ({ simulation }) => simulation,
} satisfies Record<OverlayMode, ColorOf>;

const REASON_COLORS: Colors = {
  illness: ({ danger }) => danger,
  pre_event: () => getTagColorHex(PRE_EVENT_TAG_COLOR),
  recovery: () => getTagColorHex("violet"),
  diet_break: () => getTagColorHex("pink"),
} satisfies Record<PhaseReason, ColorOf>;
