import { type ComponentProps, type ReactNode, useState } from "react";
import { View } from "react-native";
import type { FoodSuggestion } from "@/db/tables/foodSuggestions";
import { ManualBarcodeCard } from "@/food/scanner/ManualBarcodeCard";
import { FoodNameField } from "@/food/search/FoodNameField";
import { LibraryAddHint } from "@/food/search/LibraryAddHint";
import { SuggestionSearchOverlay } from "@/food/search/SuggestionSearchOverlay";
import { Card } from "@/ui/lists/Card";
import { MealDateCard } from "./MealDateCard";

type MealDateProps = ComponentProps<typeof MealDateCard>;

interface Step1FoodProps {
  entryDate: string;
  onChangeEntryDate: (date: string) => void;
  tags: MealDateProps["tags"];
  tagsLoading?: boolean;
  tagsError?: boolean;
  onRetryTags: () => void;
  tagId: string | null;
  onChangeTagId: (tagId: string | null) => void;
  isLocked: boolean;
  isEdit: boolean;
  food: string;
  onChangeFood: (food: string) => void;
  onPressScanBarcode: () => void;
  onPressAiEstimate?: () => void;
  onSelectSuggestion: (suggestion: FoodSuggestion) => void;
  onUseCustom: (name: string, overwriteId?: string) => void;
  /** The food goes into the library and not into the log. */
  libraryMode?: boolean;
  showMealDate?: boolean;
  /** The amount, where it has no step of its own. */
  weightSection?: ReactNode;
  /** A scanned code without a product. */
  pendingBarcode?: string | null;
  barcode?: string | null;
  className?: string;
}

/** Which food it is, and when it was eaten. */
export function Step1Food(props: Step1FoodProps) {
  const { isLocked, isEdit, food, onChangeFood, barcode, showMealDate = true } = props;
  const { libraryMode = false, pendingBarcode = null, className = "" } = props;
  const [isOverlayOpen, setIsOverlayOpen] = useState(false);
  const hasPendingBarcode = pendingBarcode !== null;
  return (
    <View className={`grow gap-4 ${className}`}>
      {showMealDate && (
        <MealDateCard
          date={props.entryDate}
          onChangeDate={props.onChangeEntryDate}
          tags={props.tags}
          tagsLoading={props.tagsLoading}
          tagsError={props.tagsError}
          onRetryTags={props.onRetryTags}
          tagId={props.tagId}
          onChangeTag={props.onChangeTagId}
        />
      )}
      <Card>
        <FoodNameField
          food={food}
          isLocked={isLocked}
          isEdit={isEdit}
          barcode={barcode}
          onChangeFood={onChangeFood}
          onPressScanBarcode={props.onPressScanBarcode}
          onPressAiEstimate={props.onPressAiEstimate}
          onOpenOverlay={isLocked ? undefined : () => setIsOverlayOpen(true)}
        />
      </Card>
      {!isLocked && (
        <SuggestionSearchOverlay
          visible={isOverlayOpen}
          value={food}
          onChangeText={onChangeFood}
          onClose={() => setIsOverlayOpen(false)}
          onSelect={props.onSelectSuggestion}
          onUseCustom={hasPendingBarcode ? undefined : props.onUseCustom}
          customOnly={libraryMode}
          pendingBarcode={pendingBarcode}
          // It has closed the search: the wizard's own button takes the food with its code.
          onCreateBarcode={() => {}}
        />
      )}
      {props.weightSection ??
        (hasPendingBarcode ? (
          <ManualBarcodeCard barcode={pendingBarcode} />
        ) : (
          libraryMode && food.trim() === "" && <LibraryAddHint />
        ))}
    </View>
  );
}
