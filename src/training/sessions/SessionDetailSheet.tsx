import { useCallback, useState } from "react";
import { View } from "react-native";
import { useLiveRead } from "@/db/live/useLiveRead";
import { getEntryById } from "@/db/tables/entries";
import type { Database } from "@/platform/database/database.types";
import type { EventRecord } from "@/records/eventRecord";
import { intervalsEntryId } from "@/records/intervalsEntryId";
import { parseSessionMetrics } from "@/records/sessionMetrics";
import { useActivityAnalysisNote } from "@/training/activities/useActivityAnalysisNote";
import { SegmentedControl } from "@/ui/forms/SegmentedControl";
import { BottomSheet } from "@/ui/overlays/BottomSheet";
import { startingAfresh } from "@/ui/overlays/startingAfresh";
import { useLastGiven } from "@/ui/useLastGiven";
import { AnalyzeBar } from "../activities/analysis/AnalyzeBar";
import { ActivityDetailSections } from "../activities/detail/ActivityDetailSections";
import { ActivityHero } from "../activities/detail/ActivityHero";
import { PlanWeekButton } from "./PlanWeekButton";
import { SessionDetails } from "./SessionDetails";

interface SessionDetailSheetProps {
  /** Null closes the sheet. */
  session: EventRecord | null;
  onClose: () => void;
  /** Where the session's plan week is what the user came from. */
  hidePlanWeek?: boolean;
}

/** All that is known of a session, and of the activity that completed it. */
export function SessionDetailSheet({ session, ...props }: SessionDetailSheetProps) {
  const shown = useLastGiven(session);
  return shown && <DetailSheet {...props} visible={session !== null} session={shown} />;
}

interface DetailSheetProps extends SessionDetailSheetProps {
  visible: boolean;
  session: EventRecord;
}

const DetailSheet = startingAfresh(function DetailSheet({
  visible,
  session,
  onClose,
  hidePlanWeek = false,
}: DetailSheetProps) {
  const { activity, isLoading } = usePairedActivity(session);
  const [tab, setTab] = useState<"details" | "activity">("activity");
  const { analysis, flow, section, sheets } = useActivityAnalysisNote(activity);
  const shownActivity = tab === "activity" ? activity : null;
  const isFromPlatform = session.source === "intervals";
  return (
    <>
      <BottomSheet
        // The activity, if there is one, is what the sheet opens with.
        visible={visible && !isLoading}
        title={session.name}
        onClose={onClose}
        headerRight={
          isFromPlatform &&
          !hidePlanWeek && (
            <PlanWeekButton sessionEventId={session.intervals_id} onBeforeNavigate={onClose} />
          )
        }
        footer={
          shownActivity &&
          analysis.enabled && (
            <AnalyzeBar analysis={analysis} onAnalyze={flow.openSheet} onBack={onClose} />
          )
        }
      >
        <View className="gap-4">
          {activity && <SegmentedControl options={TABS} value={tab} onChange={setTab} />}
          {shownActivity ? (
            <View>
              <ActivityHero row={shownActivity} />
              <ActivityDetailSections row={shownActivity} analysisSection={section} flush />
            </View>
          ) : (
            <SessionDetails session={session} />
          )}
        </View>
      </BottomSheet>
      {sheets}
    </>
  );
});

const TABS = [
  { value: "details", labelKey: "events.sessions.detail.tabs.details" },
  { value: "activity", labelKey: "events.sessions.detail.tabs.activity" },
] as const;

/** The activity with which the training platform paired the session, also a deleted one. */
function usePairedActivity({ event_json }: EventRecord) {
  const activityId = parseSessionMetrics(event_json)?.pairedActivityId;
  const read = useCallback(
    async (db: Database) => (activityId ? getEntryById(db, intervalsEntryId(activityId)) : null),
    [activityId],
  );
  const { value: activity = null, status } = useLiveRead(read);
  return { activity, isLoading: Boolean(activityId) && status === "loading" };
}
