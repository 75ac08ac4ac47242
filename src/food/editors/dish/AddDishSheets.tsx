import CopyPlus from "lucide-react-native/icons/copy-plus";
import FlaskConical from "lucide-react-native/icons/flask-conical";
import Utensils from "lucide-react-native/icons/utensils";
import { useTranslation } from "react-i18next";
import { AiEstimateSheet } from "@/ai/estimate/sheet/AiEstimateSheet";
import { LabelPhotoEstimate } from "@/ai/estimate/sheet/LabelPhotoEstimate";
import { LibraryDiffSheet } from "@/food/editors/library/LibraryDiffSheet";
import { AddFormSheets } from "@/ui/forms/AddFormSheets";
import { type ActionSheetItem, ActionsSheet } from "@/ui/overlays/ActionsSheet";
import { useColors } from "@/ui/theme/theme";
import type { DishForm } from "./useDishForm";
import type { DishFormActions } from "./useDishFormActions";

interface AddDishSheetsProps {
  form: DishForm;
  isAiSheetOpen: boolean;
  setIsAiSheetOpen: (isOpen: boolean) => void;
  actions: DishFormActions;
  isEdit: boolean;
  isFromBasket: boolean;
  isMoreOpen: boolean;
  setIsMoreOpen: (isOpen: boolean) => void;
  alertMsg: string | null;
  clearAlert: () => void;
}

/** Everything that opens over the dish editor. */
export function AddDishSheets(props: AddDishSheetsProps) {
  const { form, isAiSheetOpen, setIsAiSheetOpen } = props;
  return (
    <>
      <AiEstimateSheet
        visible={isAiSheetOpen}
        onClose={() => setIsAiSheetOpen(false)}
        onDecoded={form.addIngredientsFromEstimate}
      />
      <LabelPhotoEstimate
        active={form.labelRequest}
        onEstimate={form.addIngredientsFromEstimate}
        onEnd={form.endLabelRequest}
        onNoProvider={() => setIsAiSheetOpen(true)}
      />
      <MoreActionsSheet {...props} />
      <LibraryDiffSheet sheet={props.actions.libraryDiff} />
      <AddFormSheets
        screenKey="addDish"
        fieldKeys={HELP_FIELDS}
        alertMsg={props.alertMsg}
        clearAlert={props.clearAlert}
      />
    </>
  );
}

const HELP_FIELDS = [
  "tag",
  "dishName",
  "ingredients",
  "pieces",
  "totalMacros",
  "macroMode",
  "lookupButtons",
  "aiEstimate",
  "actionsMenu",
  "drafts",
];

function MoreActionsSheet({
  actions,
  isEdit,
  isFromBasket,
  isMoreOpen,
  setIsMoreOpen,
}: AddDishSheetsProps) {
  const { t } = useTranslation();
  const { tabTint, simulation } = useColors();
  const log: ActionSheetItem = {
    label: t("addDish.logEntry"),
    icon: <Utensils size={20} color={tabTint} />,
    onPress: actions.logEntry,
  };
  const saveAsNew: ActionSheetItem = {
    label: t("addDish.saveAsNewDish"),
    icon: <CopyPlus size={20} color={tabTint} />,
    onPress: actions.saveAsNew,
  };
  const simulate: ActionSheetItem = {
    label: t("simulation.addToSimulation"),
    icon: <FlaskConical size={20} color={simulation} />,
    onPress: actions.addToSimulation,
  };
  return (
    <ActionsSheet
      visible={isMoreOpen}
      title={t("addDish.moreActions")}
      actions={[log, ...(isEdit ? [saveAsNew] : []), ...(isFromBasket ? [] : [simulate])]}
      onClose={() => setIsMoreOpen(false)}
    />
  );
}
