import { useTranslation } from "react-i18next";
import { View } from "react-native";
import { useLiveRead } from "@/db/live/useLiveRead";
import { getPhases } from "@/db/tables/deficitPhases";
import { SectionHeader } from "@/ui/lists/SectionHeader";
import { MutedText } from "@/ui/MutedText";
import { LoadError } from "@/ui/screen/LoadError";
import { ScreenBody } from "@/ui/screen/ScreenBody";
import { DeficitTimeline } from "./DeficitTimeline";
import { groupByCut } from "./groupByCut";
import { useDayLabels } from "./useDayLabels";

/** Looks back on each cut with its breaks. */
export function DeficitHistoryScreen() {
  const { t } = useTranslation();
  const labelOf = useDayLabels();
  const { value: phases, status, reload } = useLiveRead(getPhases);
  if (!phases) {
    return <ScreenBody>{status === "failed" && <LoadError onRetry={reload} />}</ScreenBody>;
  }
  if (phases.length === 0) {
    return (
      <ScreenBody scroll={false} contentClassName="items-center justify-center p-5">
        <MutedText className="text-center">{t("deficitHistory.empty")}</MutedText>
      </ScreenBody>
    );
  }
  return (
    <ScreenBody contentClassName="gap-6 p-5 pb-10">
      {groupByCut(phases).map((rows) => {
        const earliest = rows.at(-1);
        return (
          earliest && (
            <View key={earliest.cut_id}>
              <SectionHeader
                uppercase
                label={t("deficitHistory.cutStarted", { date: labelOf(earliest.start_date) })}
              />
              <DeficitTimeline rows={rows} />
            </View>
          )
        );
      })}
    </ScreenBody>
  );
}
