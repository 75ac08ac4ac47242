import { useTranslation } from "react-i18next";
import { StyleSheet } from "react-native";
import { FadeIn, FadeOut } from "react-native-reanimated";
import { useModeLift } from "@/today/screenMode/useModeLift";
import type { ScreenMode } from "@/today/screenMode/useScreenMode";
import { MacroBar } from "@/ui/amounts/MacroBar";
import { PressableCard } from "@/ui/lists/PressableCard";
import { AnimatedView } from "@/ui/theme/animated";
import { useColors } from "@/ui/theme/theme";
import { type DayMacros, useMacroBars } from "./CompactMacroBars";

interface MacrosSummaryCardProps {
  macros: DayMacros;
  /** The least fat of the day, to be marked on its bar. */
  fatFloorG: number | null;
  /** The least protein that the day's mode asks for. */
  proteinFloorG: number | null;
  onPress: () => void;
  mode: Pick<ScreenMode, "active" | "color">;
}

/** The day's macros against their targets: the lower half of the calorie card. */
export function MacrosSummaryCard({
  macros,
  fatFloorG,
  proteinFloorG,
  onPress,
  mode,
}: MacrosSummaryCardProps) {
  const { t } = useTranslation();
  const { divider } = useColors();
  const liftStyle = useModeLift(mode.active, mode.color);
  const floors = { fat: fatFloorG, protein: proteinFloorG, carbs: null, fiber: null };
  return (
    <PressableCard
      padding="lg"
      accessibilityLabel={t("today.macros")}
      onPress={onPress}
      className="mb-1 rounded-t-none"
      style={[{ borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: divider }, liftStyle]}
    >
      <AnimatedView
        entering={FadeIn.duration(150)}
        exiting={FadeOut.duration(100)}
        // The first row's text and the last row's gap would leave more room than the sides do.
        className="-mb-3.5 -mt-[5px]"
      >
        {useMacroBars(macros).map(({ key, bar }) => (
          <MacroBar key={key} {...bar} thresholdValue={floors[key] ?? undefined} />
        ))}
      </AnimatedView>
    </PressableCard>
  );
}
