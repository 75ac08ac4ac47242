import type { TFunction } from "i18next";
import { useTranslation } from "react-i18next";
import type { EventRecord } from "@/records/eventRecord";
import { intervalsEntryId } from "@/records/intervalsEntryId";
import { effectiveSessionEstimate } from "@/records/plannedSessions";
import { parseSessionMetrics, type SessionMetrics } from "@/records/sessionMetrics";
import { CalendarRow } from "@/training/CalendarRow";
import { SourceBadge } from "@/training/SourceBadge";
import { sportName } from "@/training/sportName";
import { todayISO } from "@/values/dates";
import { roundWhole } from "@/values/numbers";
import { sessionStatus } from "@/values/sessionStatus";
import { AnalyzedIcon } from "../activities/analysis/AnalyzedIcon";
import { selectIsAnalyzed, useAnalyzedStore } from "../activities/analysis/useAnalyzedStore";
import { formatDuration } from "../activityFormats";
import { SessionStatusBadge } from "./SessionStatusBadge";

interface SessionRowBodyProps {
  session: EventRecord;
  onPress: () => void;
}

/** The row of a training session, planned or done. */
export function SessionRowBody({ session, onPress }: SessionRowBodyProps) {
  const { t } = useTranslation();
  const { name, date } = session;
  const metrics = parseSessionMetrics(session.event_json);
  const { pairedActivityId } = metrics ?? {};
  const isAnalyzed = useAnalyzedStore(
    selectIsAnalyzed(pairedActivityId && intervalsEntryId(pairedActivityId)),
  );
  const status = sessionStatus(date, pairedActivityId, todayISO(), metrics?.manualDone);
  return (
    <CalendarRow
      name={name}
      date={date}
      details={listDetails(metrics, session.sport, t)}
      leading={isAnalyzed && <AnalyzedIcon />}
      badges={
        <>
          <SessionStatusBadge status={status} />
          <SourceBadge event={session} />
        </>
      }
      onPress={onPress}
    />
  );
}

function listDetails(metrics: SessionMetrics | null, recordedSport: string | null, t: TFunction) {
  const { sport = recordedSport, plannedTimeS, plannedLoad } = metrics ?? {};
  return [
    sportName(sport, t),
    plannedTimeS !== undefined && formatDuration(plannedTimeS),
    plannedLoad !== undefined &&
      t("events.sessions.plannedLoad", { load: roundWhole(plannedLoad) }),
    estimateText(metrics, t),
  ];
}

function estimateText(metrics: SessionMetrics | null, t: TFunction): string | null {
  const { kcal, carbPct } = effectiveSessionEstimate(metrics);
  if (kcal === null) return null;
  if (carbPct === null) return t("events.sessions.estKcal", { kcal: roundWhole(kcal) });
  return t("events.sessions.estKcalWithCarb", {
    kcal: roundWhole(kcal),
    carbKcal: roundWhole((kcal * carbPct) / 100),
  });
}
