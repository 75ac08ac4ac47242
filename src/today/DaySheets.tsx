import { router } from "expo-router";
import { useDatabase } from "@/db/live/DatabaseProvider";
import { useToday } from "@/diet/day/useToday";
import { afterEventSteps, afterRecoverySteps } from "@/diet/modes/nextSteps";
import { useProfile } from "@/diet/profile/useProfile";
import type { EffectiveTargetDetails } from "@/diet/targets/calcEffectiveTarget";
import type { EventRecord } from "@/records/eventRecord";
import { useLastGiven } from "@/ui/useLastGiven";
import { CutPhaseSheet } from "./cut/CutPhaseSheet";
import type { DayFigures } from "./figures/calcDayFigures";
import { MacrosInfoModal } from "./macros/MacrosInfoModal";
import { PreEventModeSheet } from "./modes/PreEventModeSheet";
import { RecoveryModeSheet } from "./modes/RecoveryModeSheet";
import { unqueueAndReloadEvents } from "./modes/unqueueAndReloadEvents";
import { AutoMealInfoModal } from "./routine/AutoMealInfoModal";

export type DaySheet = "recovery" | "illness" | "pre_event" | "cut" | "autoMeal" | "macros";

export interface DaySheetsProps {
  /** The one that is open. */
  open: DaySheet | null;
  onClose: () => void;
  date: string;
  figures: DayFigures;
  target: EffectiveTargetDetails;
  /** The upcoming ones. */
  events: EventRecord[];
  reloadEvents: () => Promise<void>;
}

/** What the cards and badges of the Today screen open. */
export function DaySheets(props: DaySheetsProps) {
  const wasOpened = useLastGiven(props.open) !== null;
  return wasOpened && <Sheets {...props} />;
}

function Sheets({ open, onClose, date, figures, target, events, reloadEvents }: DaySheetsProps) {
  const db = useDatabase();
  const { profile, update } = useProfile();
  const today = useToday();
  const { cutStatus } = figures;
  const shared = { profile, onUpdate: update, onClose };
  return (
    <>
      <AutoMealInfoModal
        visible={open === "autoMeal"}
        isToday={date === today}
        entry={figures.autoMealEntry}
        onClose={onClose}
        onGoToProfile={() => {
          onClose();
          router.push("/profile");
        }}
      />
      <MacrosInfoModal
        visible={open === "macros"}
        profile={profile}
        burnedKcal={figures.burnedKcal}
        burnedCarbs={target.burnedCarbsG}
        carbsBaseOverrideG={target.options.carbsBaseOverrideG}
        fiberOverrideG={target.options.fiberOverrideG}
        proteinFloorG={target.options.proteinFloorG}
        deficitKcal={figures.deficitKcal}
        onClose={onClose}
      />
      <RecoveryModeSheet
        {...shared}
        visible={open === "recovery" || open === "illness"}
        reason={open === "illness" ? "illness" : "workout"}
        nextSteps={afterRecoverySteps(profile, cutStatus)}
      />
      <PreEventModeSheet
        {...shared}
        visible={open === "pre_event"}
        events={events}
        afterEventSteps={afterEventSteps(profile, cutStatus, today)}
        onEnd={() => unqueueAndReloadEvents(db, profile.pre_event_date, reloadEvents)}
      />
      <CutPhaseSheet {...shared} visible={open === "cut"} date={date} />
    </>
  );
}
