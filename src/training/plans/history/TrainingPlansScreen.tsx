import { router } from "expo-router";
import { useTranslation } from "react-i18next";
import { View } from "react-native";
import type { TrainingPlanRow } from "@/records/rows.types";
import { useHeaderActions } from "@/ui/header/headerActions";
import { FieldHelpSheet } from "@/ui/help/FieldHelpSheet";
import { SectionHeader } from "@/ui/lists/SectionHeader";
import { MutedText } from "@/ui/MutedText";
import { LoadError } from "@/ui/screen/LoadError";
import { ScreenBody } from "@/ui/screen/ScreenBody";
import { buildRoute } from "@/values/buildRoute";
import { TrainingPlanHistoryRow } from "./TrainingPlanHistoryRow";
import { type PlanHistoryEntry, useTrainingPlanHistory } from "./useTrainingPlanHistory";

const HELP_FIELDS = ["groups", "open", "delete"];

/** Every training plan that is still kept. */
export function TrainingPlansScreen() {
  const { loaded, failed, reload, active, ended, remove } = useTrainingPlanHistory();
  const canAdd = loaded && active.length === 0;
  useHeaderActions({ onAdd: canAdd ? () => router.push("/training-plan-new") : null });

  return (
    <>
      {loaded ? (
        <Plans active={active} ended={ended} onDelete={remove} />
      ) : (
        <ScreenBody>{failed && <LoadError onRetry={reload} />}</ScreenBody>
      )}
      <FieldHelpSheet
        sheetKey="trainingPlans"
        titleKey="trainings.history.helpSheetTitle"
        i18nNamespacePrefix="trainings.history"
        fieldKeys={HELP_FIELDS}
      />
    </>
  );
}

interface PlansProps {
  active: readonly PlanHistoryEntry[];
  ended: readonly PlanHistoryEntry[];
  onDelete: (plan: TrainingPlanRow) => void;
}

function Plans({ active, ended, onDelete }: PlansProps) {
  const { t } = useTranslation();
  if (active.length + ended.length === 0) {
    return (
      <ScreenBody scroll={false} contentClassName="grow items-center justify-center p-5">
        <MutedText className="text-center">{t("trainings.history.empty")}</MutedText>
      </ScreenBody>
    );
  }
  return (
    <ScreenBody contentClassName="gap-4 p-5 pb-10">
      <Section label={t("trainings.history.active")} entries={active} onDelete={onDelete} />
      <Section label={t("trainings.history.ended")} entries={ended} onDelete={onDelete} />
    </ScreenBody>
  );
}

interface SectionProps {
  label: string;
  entries: readonly PlanHistoryEntry[];
  onDelete: (plan: TrainingPlanRow) => void;
}

function Section({ label, entries, onDelete }: SectionProps) {
  if (entries.length === 0) return null;
  return (
    <View>
      <SectionHeader uppercase label={label} />
      {entries.map((entry) => (
        <TrainingPlanHistoryRow
          key={entry.plan.id}
          {...entry}
          // With its id also while it is active: two phones may each have started a plan.
          onPress={() => router.push(buildRoute("/training-plan", { planId: entry.plan.id }))}
          onDelete={() => onDelete(entry.plan)}
        />
      ))}
    </View>
  );
}
