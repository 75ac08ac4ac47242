import { router } from "expo-router";
import FlaskConical from "lucide-react-native/icons/flask-conical";
import UtensilsCrossed from "lucide-react-native/icons/utensils-crossed";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { useDatabase } from "@/db/live/DatabaseProvider";
import { deleteEntry } from "@/db/tables/entries";
import { deleteFoodLibraryItem } from "@/db/tables/foodLibrary";
import { useSimulationBasketStore } from "@/diet/basket/useSimulationBasketStore";
import { DishPickerSheet } from "@/food/dishes/DishPickerSheet";
import { buildAddToDishRoute } from "@/food/ingredients/buildAddToDishRoute";
import { EnergySummaryCard } from "@/food/portion/EnergySummaryCard";
import { MacroSummaryGrid } from "@/food/portion/MacroSummaryGrid";
import type { EntryDetailRouteParams } from "@/food/rows/buildEntryDetailRoute";
import { toTotals } from "@/records/totals";
import { ArchivedDayNotice } from "@/today/ArchivedDayNotice";
import { FormActionBar } from "@/ui/forms/FormActionBar";
import { useSaveGuard } from "@/ui/forms/useSaveGuard";
import { ActionsSheet } from "@/ui/overlays/ActionsSheet";
import { confirm } from "@/ui/overlays/confirm";
import { ScreenBody } from "@/ui/screen/ScreenBody";
import { useRouteParams } from "@/ui/screen/useRouteParams";
import { useColors } from "@/ui/theme/theme";
import { useHeld } from "@/ui/useHeld";
import { CancelLink } from "./CancelLink";
import { EntryTitle } from "./EntryTitle";
import { type EntryDetail, useEntryDetail } from "./useEntryDetail";
import { useEntryDetailHeader } from "./useEntryDetailHeader";

/** One logged food, or one food of the library. */
export function EntryDetailScreen() {
  const { t } = useTranslation();
  const params: EntryDetailRouteParams = useRouteParams();
  const detail = useEntryDetail(params);
  const { deleteWhenSure, toggleSimulation, isSaving } = useDetailActions(detail, params);
  useEntryDetailHeader(detail, deleteWhenSure);
  const [isMoreVisible, setIsMoreVisible] = useState(false);

  const { tagName, tagColor = "" } = params;
  const { addToLogRoute, quantity } = detail;
  const totals = toTotals(detail);
  const hasMore = params.basketActions === "1";
  return (
    <ScreenBody
      saving={isSaving}
      contentClassName="gap-3 p-5 pb-10"
      footer={
        addToLogRoute ? (
          <FormActionBar
            mainLabel={t("entryDetail.addToLog")}
            onMain={() => router.push(addToLogRoute)}
            onBack={router.back}
            backAccessibilityLabel={t("common.cancel")}
            onMore={hasMore ? () => setIsMoreVisible(true) : undefined}
            moreAccessibilityLabel={t("entryDetail.moreActions")}
          />
        ) : (
          <CancelLink />
        )
      }
    >
      <EntryTitle
        name={detail.food_name}
        tag={tagName ? { name: tagName, color: tagColor } : null}
        barcode={detail.barcode}
        barcodeSettled={detail.barcodeSettled}
      />
      {detail.archived && <ArchivedDayNotice />}
      <EnergySummaryCard {...totals} weight={quantity} />
      {detail.hasMacros && <MacroSummaryGrid totals={totals} />}
      {hasMore && (
        <MoreActions
          visible={isMoreVisible}
          onClose={() => setIsMoreVisible(false)}
          detail={detail}
          onToggleSimulation={toggleSimulation}
        />
      )}
    </ScreenBody>
  );
}

function useDetailActions(detail: EntryDetail, params: EntryDetailRouteParams) {
  const { t } = useTranslation();
  const db = useDatabase();
  const { id, isLibrary, simMatch, basketArgs } = detail;
  const { save, isSaving } = useSaveGuard(async (change: () => Promise<unknown>) => {
    await change();
    return router.back;
  });
  const deleteWhenSure = async () => {
    const isSure = await confirm({
      title: params.deleteTitle ?? t("common.deleteEntryTitle"),
      message: params.deleteMessage ?? t("common.deleteEntryMessage"),
      confirmLabel: t("common.delete"),
    });
    if (isSure) await save(() => (isLibrary ? deleteFoodLibraryItem : deleteEntry)(db, id));
  };
  const { add, remove } = useSimulationBasketStore.getState();
  const toggleSimulation = () =>
    save(() => (simMatch ? remove(db, simMatch.id) : add(db, basketArgs, id)));
  return { deleteWhenSure, toggleSimulation, isSaving };
}

interface MoreActionsProps {
  visible: boolean;
  onClose: () => void;
  detail: EntryDetail;
  onToggleSimulation: () => void;
}

function MoreActions({ visible, onClose, detail, onToggleSimulation }: MoreActionsProps) {
  const { t } = useTranslation();
  const { dishBasket, simulation } = useColors();
  const [isPicking, setIsPicking] = useState(false);
  const isInBasket = useHeld(detail.simMatch !== undefined, !visible);
  const actions = [
    {
      label: t("pasteEstimate.addToExistingDish"),
      icon: <UtensilsCrossed size={22} color={dishBasket} />,
      onPress: () => setIsPicking(true),
    },
    {
      label: t(isInBasket ? "entryDetail.removeFromSimulation" : "simulation.addToSimulation"),
      icon: <FlaskConical size={22} color={simulation} />,
      onPress: onToggleSimulation,
    },
  ];
  return (
    <>
      <ActionsSheet
        visible={visible}
        title={t("entryDetail.moreActions")}
        actions={actions}
        onClose={onClose}
      />
      <DishPickerSheet
        visible={isPicking}
        onClose={() => setIsPicking(false)}
        onSelectDish={(dish) => {
          if (detail.quantity > 0) router.replace(buildAddToDishRoute(dish.id, detail));
        }}
      />
    </>
  );
}
