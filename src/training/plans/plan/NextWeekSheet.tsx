import { useToday } from "@/diet/day/useToday";
import type { TrainingPlanRow } from "@/records/rows.types";
import type { TrainingPlanController } from "../controller/planController.types";
import { nextWeekIndex } from "../periodization/nextWeekIndex";
import { TrainingPlanRegenerateSheet } from "../week/TrainingPlanRegenerateSheet";
import { useRunNote } from "../week/useRunNote";

interface NextWeekSheetProps {
  controller: TrainingPlanController;
  plan: TrainingPlanRow;
  visible: boolean;
  /** The week is to be a soft restart after a break. */
  isAfterBreak: boolean;
  onClose: () => void;
}

/** Asks before the next week is planned. What was typed is still there at the next opening. */
export function NextWeekSheet({
  controller,
  plan,
  visible,
  isAfterBreak,
  onClose,
}: NextWeekSheetProps) {
  const { weeks, generate, generateAfterBreak, createEmpty } = controller;
  const today = useToday();
  const wishes = useRunNote();
  const runWith = (run: (note: string) => Promise<boolean>) => () => {
    onClose();
    void wishes.submit(run);
  };
  const generateNext = (note: string) =>
    isAfterBreak ? generateAfterBreak(note) : generate({ userNote: note });
  return (
    <TrainingPlanRegenerateSheet
      next
      visible={visible}
      weekIndex={nextWeekIndex(plan, weeks, today)}
      partial={false}
      synced={false}
      {...wishes.field}
      onRegenerate={runWith(generateNext)}
      onCreateEmpty={runWith(() => createEmpty())}
      onClose={onClose}
    />
  );
}
