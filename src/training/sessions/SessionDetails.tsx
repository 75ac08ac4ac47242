import type { TFunction } from "i18next";
import { useTranslation } from "react-i18next";
import { View } from "react-native";
import { withoutEnergyMarkers } from "@/records/energyMarkers";
import type { EventRecord } from "@/records/eventRecord";
import { effectiveSessionEstimate } from "@/records/plannedSessions";
import { parseSessionMetrics, type SessionMetrics } from "@/records/sessionMetrics";
import { DetailNotes } from "@/training/DetailNotes";
import { type Fact, FactList } from "@/training/FactList";
import { SourceBadge } from "@/training/SourceBadge";
import { sportName } from "@/training/sportName";
import { SectionHeader } from "@/ui/lists/SectionHeader";
import { MutedText } from "@/ui/MutedText";
import { fmtFullDate, todayISO, toLocale } from "@/values/dates";
import { roundWhole } from "@/values/numbers";
import { sessionStatus } from "@/values/sessionStatus";
import { formatDuration } from "../activityFormats";
import { SessionStatusBadge } from "./SessionStatusBadge";
import { readSteps, StepList } from "./StepList";

/** What was planned for a session, and what became of it. */
export function SessionDetails({ session }: { session: EventRecord }) {
  const { t, i18n } = useTranslation();
  const { date, sport, event_json } = session;
  const metrics = parseSessionMetrics(event_json) ?? {};
  const { pairedActivityId, manualDone, description = "", steps = [] } = metrics;
  const stepCount = readSteps(steps).length;
  const status = sessionStatus(date, pairedActivityId, todayISO(), manualDone);
  const { kcal, carbPct, carbAssumed } = effectiveSessionEstimate(metrics);
  return (
    <View className="gap-6">
      <View className="gap-2">
        <FactList
          facts={[
            [t("events.field.date"), fmtFullDate(date, toLocale(i18n.language))],
            [t("events.sessions.detail.status"), t(`events.sessions.status.${status}`)],
            [t("events.detail.sport"), sportName(metrics.sport ?? sport, t)],
            ...plannedFacts(metrics, t),
            ...energyFacts(kcal, carbPct, t),
          ]}
        />
        {kcal !== null && carbPct !== null && carbAssumed && (
          <MutedText size="fine">{t("events.sessions.detail.carbAssumedNote")}</MutedText>
        )}
      </View>
      <DetailNotes text={withoutEnergyMarkers(description)} />
      {stepCount > 0 && (
        <View>
          <SectionHeader
            uppercase
            label={t("events.sessions.detail.stepsCount", { count: stepCount })}
          />
          <StepList steps={steps} />
        </View>
      )}
      <View className="flex-row gap-1.5">
        <SessionStatusBadge status={status} />
        <SourceBadge event={session} />
      </View>
    </View>
  );
}

function plannedFacts(metrics: SessionMetrics, t: TFunction): Fact[] {
  const { plannedTimeS, plannedLoad, plannedIntensityPct } = metrics;
  return [
    [
      t("events.detail.plannedDuration"),
      plannedTimeS !== undefined && formatDuration(plannedTimeS),
    ],
    [
      t("events.sessions.detail.plannedLoad"),
      plannedLoad !== undefined &&
        t("events.sessions.plannedLoad", { load: roundWhole(plannedLoad) }),
    ],
    [
      t("events.sessions.detail.plannedIntensity"),
      plannedIntensityPct !== undefined && `${roundWhole(plannedIntensityPct)}%`,
    ],
  ];
}

function energyFacts(kcal: number | null, carbPct: number | null, t: TFunction): Fact[] {
  if (kcal === null) return [];
  const carbText =
    carbPct !== null &&
    t("events.sessions.estCarbKcal", {
      carbKcal: roundWhole((kcal * carbPct) / 100),
      pct: roundWhole(carbPct),
    });
  return [
    [t("events.sessions.detail.estKcal"), t("events.sessions.estKcal", { kcal: roundWhole(kcal) })],
    [t("events.sessions.detail.estCarbKcal"), carbText],
  ];
}
