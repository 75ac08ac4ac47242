import type { LucideIcon } from "lucide-react-native";
import Flag from "lucide-react-native/icons/flag";
import Moon from "lucide-react-native/icons/moon";
import Pause from "lucide-react-native/icons/pause";
import Play from "lucide-react-native/icons/play";
import Thermometer from "lucide-react-native/icons/thermometer";
import TrendingDown from "lucide-react-native/icons/trending-down";
import { useTranslation } from "react-i18next";
import { View, type ViewProps } from "react-native";
import type { PhaseReason } from "@/diet/modes/dayModes";
import type { DayFigures } from "@/today/figures/calcDayFigures";
import { deficitReasonColor } from "@/today/screenMode/resolveScreenMode";
import { useColors } from "@/ui/theme/theme";
import { CardChip } from "./CardChip";
import { CarryOverBadge } from "./CarryOverBadge";

interface DeficitChipsProps extends Pick<ViewProps, "onLayout"> {
  figures: DayFigures;
  /** Opens what belongs to a reason, or to the cut for null. */
  onOpenCut: (reason: PhaseReason | null) => void;
}

/** What a cut and the last days do to the target, or why the planned deficit rests. */
export function DeficitChips({ figures, onOpenCut, onLayout }: DeficitChipsProps) {
  const { activeCut, deficitKcal, plannedDeficitKcal, carryOverKcal } = figures;
  const { t } = useTranslation();
  const { success } = useColors();
  return (
    <View className="ml-auto flex-row gap-1.5" onLayout={onLayout}>
      {activeCut ? (
        <CardChip
          label={t("today.deficitActive", { value: deficitKcal })}
          Icon={TrendingDown}
          color={success}
          borderColor={success}
          spokenLabel={t("today.deficitActiveA11y", { value: deficitKcal })}
          onPress={() => onOpenCut(null)}
        />
      ) : (
        plannedDeficitKcal > 0 && <RestingChip figures={figures} onOpenCut={onOpenCut} />
      )}
      <CarryOverBadge carryOverKcal={carryOverKcal} />
    </View>
  );
}

export function hasDeficitChips(figures: DayFigures): boolean {
  return figures.activeCut || figures.plannedDeficitKcal > 0 || figures.carryOverKcal !== 0;
}

/** Says why the planned deficit rests, or offers to start it. */
function RestingChip({ figures, onOpenCut }: Pick<DeficitChipsProps, "figures" | "onOpenCut">) {
  const { plannedDeficitKcal, modeInput } = figures;
  const { t } = useTranslation();
  const colors = useColors();
  const { reason } = modeInput;
  if (reason) {
    const color = deficitReasonColor(reason, colors) ?? colors.sub;
    return (
      <CardChip
        Icon={REASON_ICONS[reason]}
        color={color}
        borderColor={color}
        spokenLabel={t(`cutPhase.reason.${reason}`)}
        onPress={() => onOpenCut(reason)}
      />
    );
  }
  return (
    <CardChip
      label={t("today.deficitActive", { value: plannedDeficitKcal })}
      Icon={Play}
      color={colors.sub}
      spokenLabel={t("today.deficitStart", { value: plannedDeficitKcal })}
      onPress={() => onOpenCut(null)}
    />
  );
}

const REASON_ICONS: Record<PhaseReason, LucideIcon> = {
  illness: Thermometer,
  recovery: Moon,
  pre_event: Flag,
  diet_break: Pause,
};
