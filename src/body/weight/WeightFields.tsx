import { useRef } from "react";
import { useTranslation } from "react-i18next";
import type { TextInput } from "react-native";
import { MealDateCard } from "@/food/editors/steps/MealDateCard";
import { NumberStepper } from "@/ui/amounts/NumberStepper";
import { Card } from "@/ui/lists/Card";
import { useColors } from "@/ui/theme/theme";
import { readAmount } from "@/values/numbers";
import { InlineStepperField } from "./InlineStepperField";
import type { WeightForm } from "./useWeightForm";
import { WeightCompositionCard } from "./WeightCompositionCard";

/** Where the first step of a first weighing leads. */
const USUAL_KG = 70;

const PERCENT = { step: 0.1, decimals: 1, min: 0, max: 100 };

export function WeightFields({ form }: { form: WeightForm }) {
  const { t } = useTranslation();
  const { success, chartFat, macroFat } = useColors();
  const fat = useRef<TextInput>(null);
  const visceral = useRef<TextInput>(null);
  return (
    <>
      {!form.isEdit && <MealDateCard date={form.entryDate} onChangeDate={form.setEntryDate} />}
      <Card>
        <NumberStepper
          label={t("addWeight.weightKg")}
          unit={t("addWeight.kgUnit")}
          value={form.weight}
          onChange={form.setWeight}
          step={0.1}
          decimals={1}
          // From 0 it would take a quarter of a minute to come to anybody's weight.
          min={form.weight === "" ? USUAL_KG : 0}
          deltas={[-0.5, -0.1, 0.1, 0.5]}
        />
      </Card>
      <Card className="gap-3">
        <InlineStepperField
          {...PERCENT}
          label={t("addWeight.musclePct")}
          color={success}
          value={form.muscle}
          onChange={form.setMuscle}
          returnKeyType="next"
          onSubmitEditing={() => fat.current?.focus()}
        />
        <InlineStepperField
          {...PERCENT}
          ref={fat}
          label={t("addWeight.fatPct")}
          color={chartFat}
          value={form.fat}
          onChange={form.setFat}
          returnKeyType="next"
          onSubmitEditing={() => visceral.current?.focus()}
        />
        <InlineStepperField
          {...PERCENT}
          ref={visceral}
          label={t("addWeight.visceralFatPct")}
          color={macroFat}
          value={form.visceral}
          onChange={form.setVisceral}
          returnKeyType="done"
        />
      </Card>
      {form.breakdown && (
        <WeightCompositionCard weightKg={readAmount(form.weight)} {...form.breakdown} />
      )}
    </>
  );
}
