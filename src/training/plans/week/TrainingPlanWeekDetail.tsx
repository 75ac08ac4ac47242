import { useState } from "react";
import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import type { TrainingPlanWeekRow } from "@/records/rows.types";
import { SegmentedControl } from "@/ui/forms/SegmentedControl";
import { Badge } from "@/ui/lists/Badge";
import { MutedText } from "@/ui/MutedText";
import { useColors } from "@/ui/theme/theme";
import { fmtDateTimeInSentence, toLocale } from "@/values/dates";
import { summaryFreshness } from "../gates/summaryFreshness";
import type { StoredWeek } from "../stored/storedWeek";
import type { WeekSummary } from "../stored/weekSummary";
import { PhaseBadge } from "./PhaseBadge";
import { phaseLabel } from "./phaseLabel";
import { TrainingPlanSummaryStats } from "./TrainingPlanSummaryStats";
import { useTrainingWeekRange } from "./useTrainingWeekRange";
import { WeekSessions } from "./WeekSessions";

interface TrainingPlanWeekDetailProps {
  phase: TrainingPlanWeekRow["phase"];
  weekStart: string;
  /** Its last day. */
  weekEnd: string;
  stored: StoredWeek | null;
  summary: WeekSummary | null;
  synced: boolean;
}

const TABS = [
  { value: "sessions", labelKey: "trainings.plan.weekTabs.sessions" },
  { value: "summary", labelKey: "trainings.plan.weekTabs.summary" },
] as const;

/** All that is known of a week: what was planned, and what came of it. */
export function TrainingPlanWeekDetail(props: TrainingPlanWeekDetailProps) {
  const { t } = useTranslation();
  const { phase, weekStart, weekEnd, stored, summary, synced } = props;
  const [tab, setTab] = useTab(summary);
  return (
    <View className="gap-4">
      <View className="flex-row flex-wrap items-center gap-2">
        <Text className="text-sm text-foreground">{useTrainingWeekRange(weekStart)}</Text>
        <PhaseBadge phase={phase} label={phaseLabel(t, phase)} />
        <SyncedBadge synced={synced} />
      </View>
      {stored?.week_summary ? (
        <Text className="text-sm leading-5 text-foreground">{stored.week_summary}</Text>
      ) : null}
      <SegmentedControl options={TABS} value={tab} onChange={setTab} />
      {tab === "summary" ? (
        <Summary summary={summary} weekEnd={weekEnd} />
      ) : (
        <Sessions stored={stored} summary={summary} />
      )}
    </View>
  );
}

/** Opens with the summary if there is one, and goes to it when a new one arrives. */
function useTab(summary: WeekSummary | null) {
  const madeAt = summary?.generatedAt ?? "";
  const [state, setState] = useState<{ tab: "sessions" | "summary"; madeAt: string }>({
    tab: summary ? "summary" : "sessions",
    madeAt,
  });
  if (state.madeAt !== madeAt) setState({ tab: madeAt ? "summary" : state.tab, madeAt });
  return [state.tab, (tab: "sessions" | "summary") => setState({ tab, madeAt })] as const;
}

function SyncedBadge({ synced }: { synced: boolean }) {
  const { t } = useTranslation();
  const { success } = useColors();
  return synced ? (
    <Badge label={t("trainings.plan.synced")} bgColor={success} textClassName="text-white" />
  ) : (
    <Badge
      label={t("trainings.plan.notSynced")}
      bgClassName="bg-border"
      textClassName="text-muted"
    />
  );
}

type SummaryProps = Pick<TrainingPlanWeekDetailProps, "summary" | "weekEnd">;

function Summary({ summary, weekEnd }: SummaryProps) {
  const { t, i18n } = useTranslation();
  if (!summary) return <Missing text={t("trainings.plan.noSummary")} />;
  const { generatedAt } = summary;
  const date = generatedAt && fmtDateTimeInSentence(generatedAt, toLocale(i18n.language));
  return (
    <View className="gap-3">
      <View className="gap-1">
        {date ? (
          <Text className="text-xs text-muted">{t("trainings.plan.summarizedOn", { date })}</Text>
        ) : null}
        {summaryFreshness(summary, weekEnd) === "outdated" && (
          <Text className="text-xs text-warning">{t("trainings.plan.summaryOutdated")}</Text>
        )}
      </View>
      <TrainingPlanSummaryStats summary={summary} />
    </View>
  );
}

function Sessions({ stored, summary }: Pick<TrainingPlanWeekDetailProps, "stored" | "summary">) {
  const { t } = useTranslation();
  if (!stored?.sessions.length) return <Missing text={t("trainings.plan.noSessions")} />;
  return <WeekSessions week={stored} summary={summary} />;
}

function Missing({ text }: { text: string }) {
  return <MutedText className="py-6 text-center">{text}</MutedText>;
}
