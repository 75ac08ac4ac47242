import { router } from "expo-router";
import { View } from "react-native";
import type { EventRecord } from "@/records/eventRecord";
import type { ShownEntry } from "@/today/figures/useShownDay";
import { SessionRowBody } from "@/training/sessions/SessionRowBody";
import { Divider } from "@/ui/lists/Divider";
import { AnimatedView } from "@/ui/theme/animated";
import { ActivityRow } from "./ActivityRow";
import { useRowEntrance } from "./useRowEntrance";

interface TodayActivityLogProps {
  activityEntries: readonly ShownEntry[];
  /** Those of the day that are still to be done. */
  plannedSessions: readonly EventRecord[];
}

export function TodayActivityLog({ activityEntries, plannedSessions }: TodayActivityLogProps) {
  const entrance = useRowEntrance();
  if (activityEntries.length === 0 && plannedSessions.length === 0) return null;
  return (
    <View>
      {plannedSessions.map((session, index) => (
        <AnimatedView key={session.id} entering={entrance(index)}>
          <SessionRowBody session={session} onPress={goToSessions} />
        </AnimatedView>
      ))}
      {activityEntries.map((entry, index) => (
        <AnimatedView key={entry.id} entering={entrance(index)}>
          <ActivityRow entry={entry} />
        </AnimatedView>
      ))}
      <Divider className="mb-3 mt-1" />
    </View>
  );
}

function goToSessions() {
  router.navigate("/events?tab=sessions");
}
