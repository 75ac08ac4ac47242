import Barcode from "lucide-react-native/icons/barcode";
import Lock from "lucide-react-native/icons/lock";
import Plus from "lucide-react-native/icons/plus";
import Sparkles from "lucide-react-native/icons/sparkles";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { Pressable, Text, View } from "react-native";
import { ScanBarcodeButton } from "@/food/scanner/ScanBarcodeButton";
import { Button } from "@/ui/Button";
import { fieldBox, TextField } from "@/ui/forms/TextField";
import { useColors } from "@/ui/theme/theme";
import { ClearButton } from "./ClearButton";

interface FoodNameFieldProps {
  food: string;
  onChangeFood: (food: string) => void;
  isLocked: boolean;
  isEdit: boolean;
  onPressScanBarcode: () => void;
  onPressAiEstimate?: () => void;
  label?: string;
  /** Opens the search, which takes the place of typing while there is no name. */
  onOpenOverlay?: () => void;
  /** Has a button for the search in place of the name. */
  addButton?: boolean;
  /** Shows beside the label when that is pressed. */
  barcode?: string | null;
}

/** The name of a food, and the ways to find one: search, scan, estimate. */
export function FoodNameField(props: FoodNameFieldProps) {
  const { t } = useTranslation();
  const { food, onChangeFood, isLocked, isEdit, barcode, label = t("addEntry.foodName") } = props;
  return (
    <View className="gap-1.5">
      <LabelLine label={label} barcode={barcode?.trim()} />
      {isLocked ? (
        <LockedName food={food} />
      ) : isEdit ? (
        <TextField
          aria-label={label}
          placeholder={t("addEntry.foodNamePlaceholder")}
          value={food}
          onChangeText={onChangeFood}
        />
      ) : (
        <NewFoodRow {...props} label={label} />
      )}
    </View>
  );
}

function LabelLine({ label, barcode }: { label: string; barcode?: string }) {
  const { t } = useTranslation();
  const { sub } = useColors();
  const [isExpanded, setIsExpanded] = useState(false);
  const className = "shrink text-[13px] leading-[18px] text-muted";
  if (!barcode) return <Text className={className}>{label}</Text>;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityHint={t("common.toggleBarcode")}
      aria-expanded={isExpanded}
      hitSlop={12}
      onPress={() => setIsExpanded(!isExpanded)}
      className="flex-row items-center gap-1.5 self-start"
    >
      <Barcode size={14} color={sub} />
      <Text className={className}>{isExpanded ? `${label} (${barcode})` : label}</Text>
    </Pressable>
  );
}

function LockedName({ food }: { food: string }) {
  const { sub } = useColors();
  return (
    <View className={`${fieldBox} flex-row items-center gap-2`}>
      <Text numberOfLines={1} className="flex-1 text-[15px] text-muted">
        {food}
      </Text>
      <Lock size={16} color={sub} />
    </View>
  );
}

function NewFoodRow(props: FoodNameFieldProps & { label: string }) {
  const { onPressScanBarcode, onPressAiEstimate, onOpenOverlay, addButton = false } = props;
  const { t } = useTranslation();
  return (
    <View className="flex-row items-center gap-2">
      {addButton ? (
        <Button
          size="md"
          label={t("common.add")}
          accessibilityLabel={props.label}
          icon={<Plus size={18} color="#ffffff" />}
          onPress={onOpenOverlay}
          className="flex-1"
        />
      ) : (
        <NameInput {...props} />
      )}
      <ScanBarcodeButton onPress={onPressScanBarcode} />
      {onPressAiEstimate && (
        <Button
          iconOnly
          label={t("foodLookup.aiEstimate")}
          icon={<Sparkles size={20} color="#ffffff" />}
          onPress={onPressAiEstimate}
        />
      )}
    </View>
  );
}

function NameInput({
  food,
  onChangeFood,
  onOpenOverlay,
  label,
}: FoodNameFieldProps & { label: string }) {
  const { t } = useTranslation();
  const placeholder = t("addEntry.foodNamePlaceholder");
  const change = (text: string) => {
    onChangeFood(text);
    if (text === "") onOpenOverlay?.();
  };
  // Not an input: that would raise the keyboard just before the search takes it over.
  if (food === "" && onOpenOverlay) {
    return (
      <Pressable
        accessibilityRole="button"
        accessibilityLabel={label}
        onPress={onOpenOverlay}
        className={`${fieldBox} min-w-0 flex-1 justify-center`}
      >
        <Text numberOfLines={1} className="text-[15px] text-muted">
          {placeholder}
        </Text>
      </Pressable>
    );
  }
  return (
    <>
      <TextField
        aria-label={label}
        placeholder={placeholder}
        value={food}
        onChangeText={change}
        className="min-w-0 flex-1"
      />
      {food !== "" && <ClearButton onPress={() => change("")} />}
    </>
  );
}
