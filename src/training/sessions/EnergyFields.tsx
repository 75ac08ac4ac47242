import { useTranslation } from "react-i18next";
import { FormField } from "@/ui/forms/FormField";
import type { EnergyDraft } from "./sessionDraft";

interface EnergyFieldsProps {
  draft: EnergyDraft;
  /** What was burned is known, and no estimate. */
  isDone: boolean;
  onChange: (change: Partial<EnergyDraft>) => void;
}

export function EnergyFields({ draft, isDone, onChange }: EnergyFieldsProps) {
  const { t } = useTranslation();
  return (
    <>
      <FormField
        label={t(isDone ? "events.sessions.field.doneKcal" : "events.sessions.field.estKcal")}
        placeholder={isDone ? undefined : t("events.sessions.field.estKcalPlaceholder")}
        keyboardType="decimal-pad"
        value={draft.kcalText}
        onChangeText={(kcalText) => onChange({ kcalText })}
      />
      <FormField
        label={t(isDone ? "events.sessions.field.doneCarbPct" : "events.sessions.field.estCarbPct")}
        placeholder={t("events.sessions.field.estCarbPctPlaceholder")}
        keyboardType="decimal-pad"
        value={draft.carbPctText}
        onChangeText={(carbPctText) => onChange({ carbPctText })}
      />
    </>
  );
}
