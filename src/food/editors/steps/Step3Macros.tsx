import type { TFunction } from "i18next";
import { useTranslation } from "react-i18next";
import { View } from "react-native";
import { MACRO_MODE_OPTIONS } from "@/food/portion/amountChoices";
import type { EntryTotals, MacroWeightCheck } from "@/food/portion/entryTotals";
import type { MacroFields } from "@/food/portion/macroFields";
import { PortionMacroCard } from "@/food/portion/PortionMacroCard";
import { ScanBarcodeButton } from "@/food/scanner/ScanBarcodeButton";
import type { MacroMode } from "@/records/rows.types";
import { MACROS } from "@/today/macros/macroList";
import { ErrorText } from "@/ui/ErrorText";
import { FormField } from "@/ui/forms/FormField";
import { SegmentedControl } from "@/ui/forms/SegmentedControl";
import { Card } from "@/ui/lists/Card";
import { useColors } from "@/ui/theme/theme";
import { readAmount, roundWhole } from "@/values/numbers";
import { type FieldRef, MacroFieldCard } from "./MacroFieldCard";

type ChangeText = (text: string) => void;

interface BarcodeFieldProps {
  barcode: string;
  onChangeBarcode: ChangeText;
  onScanBarcode?: () => void;
  /** A ready message. */
  barcodeError?: string;
}

/** In the mode "portion" the fields hold the amounts of one portion. */
interface Step3MacrosProps extends MacroFields, MacroWeightCheck, Partial<BarcodeFieldProps> {
  macroMode: MacroMode;
  onChangeMacroMode: (mode: MacroMode) => void;
  onChangeFat: ChangeText;
  onChangeCarbs: ChangeText;
  onChangeProtein: ChangeText;
  onChangeFiber: ChangeText;
  fatRef: FieldRef;
  carbsRef: FieldRef;
  proteinRef: FieldRef;
  fiberRef: FieldRef;
  isLocked: boolean;
  /** Null without a weight. */
  calculated: EntryTotals | null;
  weight: string;
  per100gKcal: number | null;
  onPressPercentInfo?: () => void;
}

/** What a food contains. The barcode field shows where there is a `barcode`, which may be empty. */
export function Step3Macros(props: Step3MacrosProps) {
  const { macroMode, onChangeMacroMode, isLocked, calculated, barcode, onChangeBarcode } = props;
  const { t } = useTranslation();
  return (
    <View className="gap-4">
      <Card>
        <SegmentedControl
          options={MACRO_MODE_OPTIONS}
          value={macroMode}
          onChange={onChangeMacroMode}
          disabled={isLocked}
        />
      </Card>
      {calculated && (
        <PortionMacroCard
          label={portionLabel(calculated, props.weight, t)}
          kcal={calculated.kcal}
          totals={calculated}
          macroWeightSum={props.macroWeightSum}
          macroWeightBudget={props.macroWeightBudget}
          hasMacroWeightError={props.hasMacroWeightError}
          kcalUnit={t("addEntry.kcalUnit")}
          per100gKcal={props.per100gKcal}
        />
      )}
      <MacroFieldGrid {...props} />
      {barcode !== undefined && onChangeBarcode && (
        <BarcodeField {...props} barcode={barcode} onChangeBarcode={onChangeBarcode} />
      )}
    </View>
  );
}

function portionLabel({ totalWeight, pieces }: EntryTotals, weight: string, t: TFunction): string {
  return pieces > 1
    ? t("addEntry.totalForGPieces", { weight: roundWhole(totalWeight), pieces })
    : t("addEntry.totalForG", { weight: readAmount(weight) });
}

function MacroFieldGrid(props: Step3MacrosProps) {
  const { t } = useTranslation();
  const colors = useColors();
  const fields = {
    fat: { value: props.fatPer100, onChange: props.onChangeFat, inputRef: props.fatRef },
    carbs: { value: props.carbsPer100, onChange: props.onChangeCarbs, inputRef: props.carbsRef },
    protein: {
      value: props.proteinPer100,
      onChange: props.onChangeProtein,
      inputRef: props.proteinRef,
    },
    fiber: { value: props.fiberPer100, onChange: props.onChangeFiber, inputRef: props.fiberRef },
  };
  return (
    <View className="flex-row flex-wrap gap-3">
      {MACROS.map(({ key, labelKey, colorKey, bgColorKey, kcalPerGram }, index) => {
        const next = MACROS[index + 1];
        return (
          <MacroFieldCard
            key={key}
            {...fields[key]}
            label={t(labelKey)}
            color={colors[colorKey]}
            bgColor={colors[bgColorKey]}
            kcalPerGram={kcalPerGram}
            totalKcal={readAmount(props.kcalPer100)}
            nextRef={next && fields[next.key].inputRef}
            disabled={props.isLocked}
            onPressPercentInfo={props.onPressPercentInfo}
            className="min-w-[45%] flex-1"
          />
        );
      })}
    </View>
  );
}

function BarcodeField({
  barcode,
  onChangeBarcode,
  onScanBarcode,
  barcodeError,
}: BarcodeFieldProps) {
  const { t } = useTranslation();
  return (
    <View className="gap-1.5">
      <FormField
        label={t("addEntry.barcode")}
        value={barcode}
        onChangeText={onChangeBarcode}
        placeholder={t("addEntry.barcodeNone")}
        keyboardType="number-pad"
        className={barcodeError ? "border-danger" : ""}
        trailing={onScanBarcode && <ScanBarcodeButton onPress={onScanBarcode} />}
      />
      {barcodeError ? <ErrorText>{barcodeError}</ErrorText> : null}
    </View>
  );
}
