import { useTranslation } from "react-i18next";
import { ModeFade } from "@/today/screenMode/ModeFade";
import type { ScreenMode } from "@/today/screenMode/useScreenMode";
import { Badge } from "@/ui/lists/Badge";
import { mixHex } from "@/ui/theme/palette";
import { useColors } from "@/ui/theme/theme";
import { useHeld } from "@/ui/useHeld";

interface OverlayBadgesProps {
  overlays: ScreenMode["overlays"];
  /** The height at the card's top in whose middle they stand. */
  bandHeight: number;
}

/** Say in the card's upper right corner that its figures hold more than what was logged. */
export function OverlayBadges({ overlays, bandHeight }: OverlayBadgesProps) {
  const { t } = useTranslation();
  const { card } = useColors();
  const isEmpty = overlays.every(({ mode }) => mode === "ultra");
  const shown = useHeld(overlays, isEmpty);
  return (
    <ModeFade
      visible={!isEmpty}
      className="absolute right-5 top-0 flex-row items-center gap-1.5"
      style={{ minHeight: bandHeight }}
    >
      {shown.map(
        ({ mode, color }) =>
          mode !== "ultra" && (
            <Badge
              key={mode}
              label={t(LABEL_KEYS[mode])}
              textColor={color}
              bgColor={mixHex(color, card, 0.18)}
            />
          ),
      )}
    </ModeFade>
  );
}

const LABEL_KEYS = {
  planned: "events.sessions.status.planned",
  simulation: "simulation.title",
} as const;
