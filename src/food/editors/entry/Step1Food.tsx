import { useState } from "react";
import { View } from "react-native";
import { MealDateCard } from "@/food/editors/steps/MealDateCard";
import { Step2Weight } from "@/food/editors/steps/Step2Weight";
import { ManualBarcodeCard } from "@/food/scanner/ManualBarcodeCard";
import { FoodNameField } from "@/food/search/FoodNameField";
import { LibraryAddHint } from "@/food/search/LibraryAddHint";
import { SuggestionSearchOverlay } from "@/food/search/SuggestionSearchOverlay";
import type { MealTags } from "@/food/tags/useMealTags";
import { Card } from "@/ui/lists/Card";
import type { EntryForm } from "./useEntryForm";
import type { EntryWizard } from "./useEntryWizard";

interface Step1FoodProps {
  form: EntryForm;
  wizard: EntryWizard;
  mealTags: MealTags;
  /** The code that the food is shown with. */
  barcode: string | null;
  onPressScanBarcode: () => void;
  onPressAiEstimate: () => void;
}

/** Which food it is, and when it was eaten; of a known food also how much. */
export function Step1Food(props: Step1FoodProps) {
  const { form, wizard, barcode } = props;
  const { food, setFood, isEdit, libraryMode } = form;
  const [isOverlayOpen, setIsOverlayOpen] = useState(false);
  const isLocked = form.isLocked || isEdit;
  const pendingBarcode = form.pendingBarcode ?? (form.barcodeFromCreate ? form.barcode : null);
  const goOnWith = (run: () => void) => wizard.goToStep(2, { skipNaming: true, run });
  return (
    <View className="grow gap-4">
      {!form.libraryId && (
        <MealDateCard
          date={form.entryDate}
          onChangeDate={form.setEntryDate}
          mealTags={props.mealTags}
          tagId={form.tagId}
          onChangeTag={form.setTagId}
        />
      )}
      <Card>
        <FoodNameField
          food={food}
          isLocked={isLocked}
          isEdit={isEdit}
          barcode={barcode}
          onChangeFood={setFood}
          onPressScanBarcode={props.onPressScanBarcode}
          onPressAiEstimate={props.onPressAiEstimate}
          onOpenOverlay={isLocked ? undefined : () => setIsOverlayOpen(true)}
        />
      </Card>
      {!isLocked && (
        <SuggestionSearchOverlay
          visible={isOverlayOpen}
          value={food}
          onChangeText={setFood}
          onClose={() => setIsOverlayOpen(false)}
          onSelect={(suggestion) => goOnWith(() => form.applySuggestion(suggestion))}
          onUseCustom={
            pendingBarcode === null
              ? (name, overwriteId) => goOnWith(() => form.applyCustomName(name, overwriteId))
              : undefined
          }
          customOnly={libraryMode}
          pendingBarcode={pendingBarcode}
          // It has closed the search: the wizard's own button takes the food with its code.
          onCreateBarcode={() => {}}
        />
      )}
      {wizard.isCompact ? (
        <Step2Weight food={form} />
      ) : pendingBarcode !== null ? (
        <ManualBarcodeCard barcode={pendingBarcode} />
      ) : (
        libraryMode && food.trim() === "" && <LibraryAddHint />
      )}
    </View>
  );
}
