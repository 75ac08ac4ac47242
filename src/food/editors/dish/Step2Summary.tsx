import { useTranslation } from "react-i18next";
import { useDayImpact } from "@/food/editors/steps/LoggedDay";
import { Step4Summary } from "@/food/editors/steps/Step4Summary";
import { sumRowTotalWeights } from "@/records/ingredientRows";
import { FormField } from "@/ui/forms/FormField";
import { useDelayedFocus } from "@/ui/forms/useDelayedFocus";
import { Card } from "@/ui/lists/Card";
import type { DishForm } from "./useDishForm";

interface Step2SummaryProps {
  form: DishForm;
  isEdit: boolean;
}

/** The dish's name, and what it would do to the day. */
export function Step2Summary({ form, isEdit }: Step2SummaryProps) {
  const { t } = useTranslation();
  const { total } = form;
  const impact = useDayImpact(total);
  const nameField = useDelayedFocus(isEdit ? null : 350);
  return (
    <>
      <Card>
        <FormField
          ref={nameField}
          label={t("addDish.dishName")}
          placeholder={t("addDish.dishNamePlaceholder")}
          value={form.name}
          onChangeText={form.setName}
          returnKeyType="done"
        />
      </Card>
      <Step4Summary
        calculated={{ ...total, totalWeight: sumRowTotalWeights(form.ingredients), pieces: 1 }}
        impact={impact}
      />
    </>
  );
}
