import { router } from "expo-router";
import { useTranslation } from "react-i18next";
import type { IngredientDraft } from "@/food/ingredients/useIngredientEditDraft";
import { FormActionBar } from "@/ui/forms/FormActionBar";
import type { DishForm } from "./useDishForm";
import type { DishFormActions } from "./useDishFormActions";
import type { DishWizard } from "./useDishWizard";

interface DishActionBarProps {
  wizard: DishWizard;
  form: DishForm;
  actions: DishFormActions;
  ingredient: IngredientDraft;
  isEdit: boolean;
  /** None where there is nothing else to do with the dish. */
  onMore?: () => void;
}

export function DishActionBar(props: DishActionBarProps) {
  const { wizard, form, actions, isEdit, onMore } = props;
  const { t } = useTranslation();
  if (form.editingTempId !== null) {
    return <IngredientActionBar {...props} openId={form.editingTempId} />;
  }
  if (wizard.step === 1) {
    return (
      <FormActionBar
        onBack={() => router.back()}
        backAccessibilityLabel={t("common.cancel")}
        mainLabel={t("common.next")}
        mainDisabled={form.ingredients.length === 0}
        onMain={() => wizard.goToStep(2)}
      />
    );
  }
  return (
    <FormActionBar
      onBack={() => wizard.goToStep(1)}
      mainLabel={t(isEdit ? "addDish.updateDish" : "addDish.saveDish")}
      mainLoading={actions.isSaving}
      onMain={actions.save}
      onMore={onMore}
      moreAccessibilityLabel={t("addDish.moreActions")}
    />
  );
}

function IngredientActionBar({
  wizard,
  ingredient,
  openId,
}: DishActionBarProps & { openId: string }) {
  const { t } = useTranslation();
  const onBothSteps = {
    mainLabel: t("addDish.updateIngredient"),
    onMain: () => wizard.applyIngredient(openId, ingredient.draft),
    onBack: wizard.goBackInIngredient,
  };
  if (wizard.ingredientStep === "macros") return <FormActionBar {...onBothSteps} />;
  return (
    <FormActionBar
      {...onBothSteps}
      backAccessibilityLabel={t("common.cancel")}
      onForward={() => wizard.goToIngredientStep("macros")}
    />
  );
}
