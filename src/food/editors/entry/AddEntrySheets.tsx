import BookmarkPlus from "lucide-react-native/icons/bookmark-plus";
import FlaskConical from "lucide-react-native/icons/flask-conical";
import Utensils from "lucide-react-native/icons/utensils";
import UtensilsCrossed from "lucide-react-native/icons/utensils-crossed";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { AiEstimateSheet } from "@/ai/estimate/sheet/AiEstimateSheet";
import { LabelPhotoEstimate } from "@/ai/estimate/sheet/LabelPhotoEstimate";
import { DishPickerSheet } from "@/food/dishes/DishPickerSheet";
import { LibraryDiffSheet } from "@/food/editors/library/LibraryDiffSheet";
import { LibraryOverwriteSheet } from "@/food/editors/library/LibraryOverwriteSheet";
import { OffRefreshSheet } from "@/food/editors/product/OffRefreshSheet";
import { OffReviewSheet } from "@/food/editors/product/OffReviewSheet";
import { SuggestionSearchOverlay } from "@/food/search/SuggestionSearchOverlay";
import type { AiEstimate } from "@/records/estimate.types";
import { DayLoadingOverlay } from "@/today/DayLoadingOverlay";
import { AddFormSheets } from "@/ui/forms/AddFormSheets";
import { type ActionSheetItem, ActionsSheet } from "@/ui/overlays/ActionsSheet";
import { useColors } from "@/ui/theme/theme";
import type { EntryForm } from "./useEntryForm";
import type { EntryFormActions } from "./useEntryFormActions";

interface AddEntrySheetsProps {
  form: EntryForm;
  actions: EntryFormActions;
  aiSheetOpen: boolean;
  setAiSheetOpen: (isOpen: boolean) => void;
  saveActionsOpen: boolean;
  setSaveActionsOpen: (isOpen: boolean) => void;
  alertMsg: string | null;
  clearAlert: () => void;
  /** Goes on with the food that the form has taken. */
  goToStep2: () => void;
  showAddToSimulation: boolean;
}

/** Everything that opens over the food editor. */
export function AddEntrySheets(props: AddEntrySheetsProps) {
  const { form, actions, alertMsg, clearAlert } = props;
  const { overwriteChoices, offRefresh } = actions;
  const [dishPickerOpen, setDishPickerOpen] = useState(false);
  return (
    <>
      <EstimateSheets {...props} />
      <SaveActionsSheet {...props} onPickDish={() => setDishPickerOpen(true)} />
      <DishPickerSheet
        visible={dishPickerOpen}
        onClose={() => setDishPickerOpen(false)}
        onSelectDish={actions.addToExistingDish}
      />
      <ScannedProductSheets {...props} />
      <LibraryDiffSheet sheet={actions.libraryDiff} />
      <OffRefreshSheet
        visible={offRefresh.changes !== null}
        changes={offRefresh.changes}
        onAccept={offRefresh.accept}
        onDiscard={offRefresh.discard}
      />
      <LibraryOverwriteSheet
        visible={overwriteChoices.open}
        rows={overwriteChoices.rows}
        onChoose={actions.chooseOverwrite}
        onClose={actions.closeOverwriteChoices}
      />
      <DayLoadingOverlay visible={offRefresh.busy} />
      <AddFormSheets
        screenKey="addEntry"
        fieldKeys={helpFields(form)}
        alertMsg={alertMsg}
        clearAlert={clearAlert}
      />
    </>
  );
}

/** An estimate becomes the form's food: one that was described, or one that was read off a label. */
function EstimateSheets({ form, aiSheetOpen, setAiSheetOpen, goToStep2 }: AddEntrySheetsProps) {
  const take = (estimate: AiEstimate) => {
    form.applyEstimate(estimate);
    goToStep2();
  };
  return (
    <>
      <AiEstimateSheet
        visible={aiSheetOpen}
        onClose={() => setAiSheetOpen(false)}
        onDecoded={take}
      />
      <LabelPhotoEstimate
        active={form.labelRequest}
        onEstimate={(food) => {
          take(food);
          form.commitBarcode();
        }}
        onEnd={form.endLabelRequest}
        onNoProvider={() => setAiSheetOpen(true)}
      />
    </>
  );
}

/** What else can be done with the food than what the main button does. */
function SaveActionsSheet({
  form,
  actions,
  saveActionsOpen,
  setSaveActionsOpen,
  showAddToSimulation,
  onPickDish,
}: AddEntrySheetsProps & { onPickDish: () => void }) {
  const { t } = useTranslation();
  const colors = useColors();
  const simulation: ActionSheetItem = {
    label: t("simulation.addToSimulation"),
    icon: <FlaskConical size={20} color={colors.simulation} />,
    onPress: actions.addToSimulation,
  };
  const dish: ActionSheetItem = {
    label: t("pasteEstimate.addToExistingDish"),
    icon: <UtensilsCrossed size={20} color={colors.dishBasket} />,
    onPress: onPickDish,
  };
  const log: ActionSheetItem = {
    label: t("addEntry.saveEntry"),
    icon: <Utensils size={20} color={colors.tabTint} />,
    onPress: actions.save,
  };
  const keep: ActionSheetItem = {
    label: t("addEntry.addToLibrary"),
    icon: <BookmarkPlus size={20} color={colors.tabTint} />,
    onPress: actions.addToLibrary,
  };
  return (
    <ActionsSheet
      visible={saveActionsOpen}
      title={t("addEntry.moreActions")}
      actions={[...(showAddToSimulation ? [simulation] : []), dish, form.libraryMode ? log : keep]}
      onClose={() => setSaveActionsOpen(false)}
    />
  );
}

/** The form takes a scanned product, or a food of the library takes it first. */
function ScannedProductSheets({ form, actions, goToStep2 }: AddEntrySheetsProps) {
  const { updateExisting } = actions;
  const goOn = (holdsFood: boolean) => {
    if (holdsFood) goToStep2();
  };
  return (
    <>
      <OffReviewSheet
        visible={form.offReviewFood !== null && !updateExisting.active}
        food={form.offReviewFood}
        onClose={() => form.setOffReviewFood(null)}
        onUpdateExisting={updateExisting.start}
        onConfirm={(food) => {
          form.applyOffReview(food);
          goToStep2();
        }}
      />
      <SuggestionSearchOverlay
        visible={updateExisting.picking}
        value={updateExisting.query}
        onChangeText={updateExisting.setQuery}
        onClose={updateExisting.closePicker}
        onPickLibrary={(food) => updateExisting.pick(food).then(goOn)}
      />
      <OffRefreshSheet
        visible={updateExisting.changes !== null}
        changes={updateExisting.changes}
        onAccept={() => updateExisting.accept().then(goOn)}
        onDiscard={updateExisting.discard}
      />
    </>
  );
}

function helpFields({ libraryMode, libraryId }: EntryForm): string[] {
  return [
    ...(libraryMode ? ["libraryMode", "libraryActions"] : []),
    "date",
    "tag",
    "foodName",
    ...(libraryMode ? [] : ["recentFoods"]),
    "weight",
    "pieces",
    "macroMode",
    "macroFields",
    "macroPercentOver100",
    "fiber",
    ...(libraryId ? ["barcode"] : []),
    "lookupButtons",
    "aiEstimate",
    "actionsMenu",
    "drafts",
  ];
}
