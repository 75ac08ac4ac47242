import Bookmark from "lucide-react-native/icons/bookmark";
import ChefHat from "lucide-react-native/icons/chef-hat";
import ClipboardPlus from "lucide-react-native/icons/clipboard-plus";
import FlaskConical from "lucide-react-native/icons/flask-conical";
import UtensilsCrossed from "lucide-react-native/icons/utensils-crossed";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { DishPickerSheet } from "@/food/dishes/DishPickerSheet";
import type { AiEstimate } from "@/records/estimate.types";
import { FormActionBar } from "@/ui/forms/FormActionBar";
import { type ActionSheetItem, ActionsSheet } from "@/ui/overlays/ActionsSheet";
import { useColors } from "@/ui/theme/theme";
import type { EstimateActions } from "./useEstimateActions";

interface EstimateReviewFooterProps {
  estimate: AiEstimate;
  actions: EstimateActions;
  mainLabel: string;
  onMain: () => void;
  onBack: () => void;
  backAccessibilityLabel: string;
  /** For when the main button does something else. */
  logEntryInSheet?: boolean;
}

/** The buttons under an `AiEstimateReview`: one main action, and all the other ways to use it. */
export function EstimateReviewFooter({
  estimate,
  actions,
  mainLabel,
  onMain,
  onBack,
  backAccessibilityLabel,
  logEntryInSheet = false,
}: EstimateReviewFooterProps) {
  const { t } = useTranslation();
  const [isMoreOpen, setIsMoreOpen] = useState(false);
  const [isPickingDish, setIsPickingDish] = useState(false);
  const items = useMoreActions(estimate, actions, logEntryInSheet, () => setIsPickingDish(true));
  return (
    <>
      <FormActionBar
        mainLabel={mainLabel}
        onMain={onMain}
        mainLoading={actions.saving}
        onBack={onBack}
        backAccessibilityLabel={backAccessibilityLabel}
        onMore={() => setIsMoreOpen(true)}
        moreAccessibilityLabel={t("pasteEstimate.moreActions")}
      />
      <ActionsSheet
        visible={isMoreOpen}
        title={t("pasteEstimate.moreActions")}
        actions={items}
        onClose={() => setIsMoreOpen(false)}
      />
      <DishPickerSheet
        visible={isPickingDish}
        onClose={() => setIsPickingDish(false)}
        onSelectDish={actions.selectDish}
      />
    </>
  );
}

function useMoreActions(
  { type }: AiEstimate,
  actions: EstimateActions,
  hasLogEntry: boolean,
  pickDish: () => void,
): ActionSheetItem[] {
  const { t } = useTranslation();
  const { tabTint, dishBasket, simulation } = useColors();
  const log: ActionSheetItem = {
    label: t("pasteEstimate.logEntry"),
    icon: <ClipboardPlus size={20} color={tabTint} />,
    onPress: actions.logEntry,
  };
  const editFood: ActionSheetItem = {
    label: t("pasteEstimate.confirm"),
    icon: <ClipboardPlus size={20} color={tabTint} />,
    onPress: actions.confirm,
  };
  return [
    ...(hasLogEntry ? [log] : []),
    ...(type === "food" ? [editFood] : []),
    {
      label: t("pasteEstimate.createDish"),
      icon: <ChefHat size={20} color={dishBasket} />,
      onPress: actions.createDish,
    },
    {
      label: t("pasteEstimate.addToExistingDish"),
      icon: <UtensilsCrossed size={20} color={dishBasket} />,
      onPress: pickDish,
    },
    {
      label: t("simulation.addToSimulation"),
      icon: <FlaskConical size={20} color={simulation} />,
      onPress: actions.addToBasket,
    },
    {
      label: t(type === "food" ? "pasteEstimate.addToLibrary" : "pasteEstimate.addToDishes"),
      icon: <Bookmark size={20} color={tabTint} />,
      onPress: actions.addToLibrary,
    },
  ];
}
