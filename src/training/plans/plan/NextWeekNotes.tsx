import { useTranslation } from "react-i18next";
import { View } from "react-native";
import { MutedText } from "@/ui/MutedText";
import { fmtDateInSentence, fmtDateTimeInSentence, toLocale } from "@/values/dates";
import type { TrainingPlanController } from "../controller/planController.types";

/** What the next week still waits for, the most pressing first. */
export function useNextWeekNotes(controller: TrainingPlanController): string[] {
  const { t, i18n } = useTranslation();
  const { plan, nextWeekUnlock, showGateSwitch, outdatedSummaryAt } = controller;
  const locale = toLocale(i18n.language);
  if (plan?.status === "ended") return [];

  const notes: string[] = [];
  if (nextWeekUnlock) {
    const date = fmtDateInSentence(nextWeekUnlock, locale);
    notes.push(t("trainings.plan.unlockHint", { date }));
  }
  if (showGateSwitch) {
    const date = outdatedSummaryAt && fmtDateTimeInSentence(outdatedSummaryAt, locale);
    notes.push(
      date ? t("trainings.plan.outdatedSummaryHint", { date }) : t("trainings.plan.gateHint"),
    );
  }
  return notes;
}

/** They scroll with the plan: above the buttons they would leave no room for it on a small phone. */
export function NextWeekNotes({ notes }: { notes: readonly string[] }) {
  if (notes.length === 0) return null;
  return (
    <View className="gap-2 pb-4 pt-1">
      {notes.map((note) => (
        <MutedText key={note} size="small">
          {note}
        </MutedText>
      ))}
    </View>
  );
}
