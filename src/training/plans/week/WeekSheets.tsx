import type { TrainingPlanWeekRow } from "@/records/rows.types";
import { FieldHelpSheet } from "@/ui/help/FieldHelpSheet";
import type { TrainingPlanController } from "../controller/planController.types";
import { isWeekSynced } from "../gates/weekState";
import { TrainingPlanRegenerateSheet } from "./TrainingPlanRegenerateSheet";
import { TrainingPlanSummarySheet } from "./TrainingPlanSummarySheet";
import type { PullAfter } from "./usePullAfterWrite";
import { useRunNote } from "./useRunNote";

export type WeekSheet = "summary" | "regenerate";

interface WeekSheetsProps {
  plan: TrainingPlanController;
  /** The plan's latest week. */
  week: TrainingPlanWeekRow;
  pullAfter: PullAfter;
  open: WeekSheet | null;
  onClose: () => void;
}

const HELP_FIELDS = ["weekActions", "extraInfo"];

/** What is asked before the coach looks back on a week, or plans it again. */
export function WeekSheets({ plan, week, pullAfter, open, onClose }: WeekSheetsProps) {
  const extraInfo = useRunNote();
  const wishes = useRunNote();
  const weekIndex = week.week_index;
  const synced = isWeekSynced(week);

  const closeWith = (next: () => unknown) => () => {
    onClose();
    void next();
  };
  const replaceWeek = (run: (note: string) => Promise<boolean>) =>
    closeWith(() => pullAfter(wishes.submit(run), { synced }));
  return (
    <>
      <TrainingPlanSummarySheet
        visible={open === "summary"}
        weekIndex={weekIndex}
        hasSummary={plan.summary !== null}
        {...extraInfo.field}
        onSummarize={closeWith(() => extraInfo.submit(plan.summarize))}
        onClose={closeWith(extraInfo.clear)}
      />
      <TrainingPlanRegenerateSheet
        visible={open === "regenerate"}
        weekIndex={weekIndex}
        partial={plan.isPartialRegenerate(week)}
        synced={synced}
        {...wishes.field}
        onRegenerate={replaceWeek((note) => plan.regenerate(weekIndex, note))}
        onCreateEmpty={replaceWeek(() => plan.createEmpty(weekIndex))}
        onClose={closeWith(wishes.clear)}
      />
      <FieldHelpSheet
        sheetKey="trainingPlanWeek"
        titleKey="trainings.plan.weekHelpSheetTitle"
        i18nNamespacePrefix="trainings.plan"
        fieldKeys={HELP_FIELDS}
      />
    </>
  );
}
