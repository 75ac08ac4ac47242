import { useState } from "react";
import { View } from "react-native";
import { useProfileStatus } from "@/body/profile/useProfileStatus";
import { useToday } from "@/diet/day/useToday";
import { useProfile } from "@/diet/profile/useProfile";
import { useFab } from "@/shell/tabs/FABHost";
import { TabScreenBody } from "@/shell/tabs/TabScreenBody";
import { useFabActions } from "@/shell/tabs/useFabActions";
import { useNoteSheetStore } from "@/today/useNoteSheetStore";
import { SegmentedControl } from "@/ui/forms/SegmentedControl";
import { LoadError } from "@/ui/screen/LoadError";
import { SectionLoading } from "@/ui/screen/SectionLoading";
import { getWeekStart, shiftDay } from "@/values/dates";
import { StatsBreakdownView } from "./breakdown/StatsBreakdownView";
import { StatsTrendsView } from "./trends/StatsTrendsView";
import { useWeeklyStats } from "./useWeeklyStats";
import { StatsWeekView } from "./week/StatsWeekView";
import { WeekNavigator } from "./week/WeekNavigator";

const SECTIONS = [
  { value: "weekly", labelKey: "stats.tabWeekly" },
  { value: "trends", labelKey: "stats.tabTrends" },
  { value: "breakdown", labelKey: "stats.tabBreakdown" },
] as const;

type Section = (typeof SECTIONS)[number]["value"];

const PRIMARY_ACTIONS = ["note"] as const;

/** The Stats tab: a week at a time, how the weeks go, and the habits behind them. */
export function StatsScreen() {
  const today = useToday();
  const { profile } = useProfile();
  const profileStatus = useProfileStatus();
  const [section, setSection] = useState<Section>("weekly");
  const [weekOffset, setWeekOffset] = useState(0);
  const weekStart = shiftDay(getWeekStart(today), 7 * weekOffset);
  const week = useWeeklyStats(weekStart, profile);
  const stepWeek = (step: 1 | -1) => setWeekOffset((offset) => Math.min(0, offset + step));
  useFab({
    actions: useFabActions(PRIMARY_ACTIONS),
    onLongPress: useNoteSheetStore.getState().open,
  });

  const showSection = () => {
    // Without the profile every day would be one without a target.
    if (profileStatus.hasFailed) {
      return <LoadError onRetry={profileStatus.retry} />;
    }
    if (!profileStatus.isLoaded) return <SectionLoading />;
    if (section === "trends") return <StatsTrendsView profile={profile} />;
    if (section === "breakdown") return <StatsBreakdownView profile={profile} />;
    return <StatsWeekView week={week} today={today} onSwipe={stepWeek} />;
  };
  return (
    <View className="flex-1 bg-background">
      <View className="gap-2 px-5 pb-1 pt-3">
        {section === "weekly" && (
          <WeekNavigator weekStart={weekStart} offset={weekOffset} onStep={stepWeek} />
        )}
        <SegmentedControl options={SECTIONS} value={section} onChange={setSection} />
      </View>
      {/* Each section opens at its top. */}
      <TabScreenBody key={section}>{showSection()}</TabScreenBody>
    </View>
  );
}
