import Info from "lucide-react-native/icons/info";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { Image, View } from "react-native";
import { checkMacroWeight } from "@/food/portion/entryTotals";
import { PortionMacroCard } from "@/food/portion/PortionMacroCard";
import { kcalFromFoodMacros, type MappedFood, type ReviewedFood } from "@/food/scanner/mappedFood";
import { portionOf } from "@/records/totals";
import { Button } from "@/ui/Button";
import { FormField } from "@/ui/forms/FormField";
import { Card } from "@/ui/lists/Card";
import { MutedText } from "@/ui/MutedText";
import { BottomSheet } from "@/ui/overlays/BottomSheet";
import { useColors } from "@/ui/theme/theme";
import { useLastGiven } from "@/ui/useLastGiven";
import { fmt1, roundWhole } from "@/values/numbers";

interface OffReviewSheetProps {
  visible: boolean;
  food: MappedFood | null;
  onClose: () => void;
  onUpdateExisting: () => void;
  onConfirm: (food: ReviewedFood) => void;
}

/** Lets the user check a scanned product before the form takes it. */
export function OffReviewSheet({
  visible,
  food: scannedFood,
  onClose,
  onUpdateExisting,
  onConfirm,
}: OffReviewSheetProps) {
  const { t } = useTranslation();
  const food = useLastGiven(scannedFood);
  const { name, setName } = useProductName(food);
  if (!food) return null;

  const confirm = () => {
    if (!visible) return;
    const { protein, fat, carbs, fiber, servingWeight, barcode } = food;
    const kcal = kcalFromFoodMacros(food);
    onConfirm({ name, kcal, protein, fat, carbs, fiber, servingWeight, barcode });
  };
  return (
    <BottomSheet
      visible={visible}
      title={t("foodLookup.reviewTitle")}
      onClose={onClose}
      footer={
        <View className="flex-row gap-3">
          {food.barcode ? (
            <Button
              size="md"
              variant="secondary"
              label={t("foodLookup.updateExisting")}
              onPress={onUpdateExisting}
              className="flex-1"
            />
          ) : null}
          <Button
            size="md"
            label={t("foodLookup.useThisFood")}
            onPress={confirm}
            className="flex-1"
          />
        </View>
      }
    >
      <View className="gap-4">
        {food.imageUrl ? (
          <Image
            source={{ uri: food.imageUrl }}
            accessibilityIgnoresInvertColors
            style={{ width: 64, height: 64, borderRadius: 8, alignSelf: "center" }}
          />
        ) : null}
        <FormField
          label={t("addEntry.foodName")}
          value={name}
          onChangeText={setName}
          placeholder={t("addEntry.foodNamePlaceholder")}
        />
        {food.servingWeight ? (
          <MutedText size="small">
            {t("foodLookup.servingSizePrefill", { weight: fmt1(food.servingWeight) })}
          </MutedText>
        ) : null}
        <ProductContents food={food} />
        <CheckHint />
      </View>
    </BottomSheet>
  );
}

/** An edited name stays while the sheet makes room for another one. */
function useProductName(food: MappedFood | null) {
  const [edited, setEdited] = useState({ food, name: food?.name ?? "" });
  if (edited.food !== food) setEdited({ food, name: food?.name ?? "" });
  return { name: edited.name, setName: (name: string) => setEdited({ food, name }) };
}

const DEFAULT_PORTION_G = 100;

function ProductContents({ food }: { food: MappedFood }) {
  const { t } = useTranslation();
  const weight = food.servingWeight || DEFAULT_PORTION_G;
  const kcalPer100 = kcalFromFoodMacros(food);
  const totals = portionOf(weight, { ...food, kcal: kcalPer100 });
  return (
    <PortionMacroCard
      label={t("addEntry.totalForG", { weight: roundWhole(weight) })}
      kcal={totals.kcal}
      totals={totals}
      {...checkMacroWeight({ ...totals, totalWeight: weight })}
      kcalUnit={t("addEntry.kcalUnit")}
      per100gKcal={kcalPer100}
    />
  );
}

function CheckHint() {
  const { t } = useTranslation();
  const { info } = useColors();
  return (
    <Card variant="alt" elevated={false} padding="sm" className="flex-row gap-2">
      <Info size={16} color={info} />
      <MutedText size="small" className="flex-1">
        {`${t("foodLookup.checkScannedData")} ${t("foodLookup.editMacrosInStep3")}`}
      </MutedText>
    </Card>
  );
}
