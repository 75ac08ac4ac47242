import type { ParseKeys } from "i18next";
import { useTranslation } from "react-i18next";
import { View } from "react-native";
import { DiffRow } from "@/food/drafts/DiffRow";
import { localNumber } from "@/i18n/localNumber";
import { Button } from "@/ui/Button";
import { BottomSheet } from "@/ui/overlays/BottomSheet";
import { useLastGiven } from "@/ui/useLastGiven";
import type { OffFieldChange } from "./diffOffRefresh";

interface OffRefreshSheetProps {
  visible: boolean;
  changes: readonly OffFieldChange[] | null;
  onAccept: () => void;
  onDiscard: () => void;
}

/** Shows in what a food differs from its product, and asks whether it takes that over. */
export function OffRefreshSheet({ visible, changes, onAccept, onDiscard }: OffRefreshSheetProps) {
  const { t } = useTranslation();
  const isVisible = visible && changes !== null;
  const shownChanges = useLastGiven(changes);
  return (
    <BottomSheet
      visible={isVisible}
      title={t("addEntry.offRefresh.title")}
      onClose={onDiscard}
      footer={
        <View className="flex-row gap-3">
          <Button
            size="md"
            variant="secondary"
            label={t("addEntry.offRefresh.discard")}
            onPress={onDiscard}
            className="flex-1"
          />
          <Button
            size="md"
            label={t("addEntry.offRefresh.accept")}
            onPress={onAccept}
            className="flex-1"
          />
        </View>
      }
    >
      <View className="gap-1.5">
        {shownChanges?.map(({ field, before, after }) => {
          const [old, latest] = [before || "—", after].map((text) =>
            field === "food" ? text : localNumber(text),
          );
          return <DiffRow key={field} text={`${t(FIELD_LABELS[field])}: ${old} → ${latest}`} />;
        })}
      </View>
    </BottomSheet>
  );
}

const FIELD_LABELS = {
  food: "addEntry.foodName",
  kcal: "addEntry.calories",
  protein: "addEntry.proteinG",
  fat: "addEntry.fatG",
  carbs: "addEntry.carbsG",
  fiber: "addEntry.fiberG",
  barcode: "addEntry.barcode",
} as const satisfies Record<OffFieldChange["field"], ParseKeys>;
