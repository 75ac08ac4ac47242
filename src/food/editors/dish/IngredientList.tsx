import { type ReactNode, type RefObject, useEffect, useRef } from "react";
import { useTranslation } from "react-i18next";
import { type NativeScrollEvent, type NativeSyntheticEvent, View } from "react-native";
import {
  KeyboardAwareScrollView,
  type KeyboardAwareScrollViewRef,
} from "react-native-keyboard-controller";
import { DishTotalsCard } from "@/food/dishes/DishTotalsCard";
import { IngredientCard } from "@/food/ingredients/IngredientCard";
import { type IngredientRow, sumRowTotalWeights } from "@/records/ingredientRows";
import { Divider } from "@/ui/lists/Divider";
import { SectionHeader } from "@/ui/lists/SectionHeader";
import { MutedText } from "@/ui/MutedText";
import { useFooterInset } from "@/ui/screen/ScreenBody";
import type { DishForm } from "./useDishForm";

export interface IngredientListProps {
  form: DishForm;
  /** The code that an ingredient is shown with. */
  barcodeOf: (row: IngredientRow) => string | undefined;
  onOpenIngredient: (tempId: string) => void;
  onAddToSimulation?: (row: IngredientRow) => void;
  /** How far the list is scrolled. It comes back there from an ingredient. */
  offset: RefObject<number>;
}

/** The ingredients and what they add up to. The children scroll with them. */
export function IngredientList({
  children,
  ...props
}: IngredientListProps & { children: ReactNode }) {
  const { t } = useTranslation();
  const { ingredients, total } = props.form;
  const bottomOffset = useFooterInset() + CARET_GAP;
  const scrolling = useKeptOffset(props);
  return (
    <KeyboardAwareScrollView
      {...scrolling}
      className="flex-1"
      contentContainerClassName="gap-4 px-5 pb-10 pt-1"
      keyboardShouldPersistTaps="handled"
      bottomOffset={bottomOffset}
    >
      {children}
      {ingredients.length === 0 ? (
        <MutedText className="py-6 text-center">{t("addDish.noIngredients")}</MutedText>
      ) : (
        <>
          <View>
            <SectionHeader label={t("addDish.ingredients")} />
            <Rows {...props} />
          </View>
          <Divider />
          <DishTotalsCard totals={total} weight={sumRowTotalWeights(ingredients)} />
        </>
      )}
    </KeyboardAwareScrollView>
  );
}

const CARET_GAP = 12;

function useKeptOffset({ offset, form }: IngredientListProps) {
  const list = useRef<KeyboardAwareScrollViewRef>(null);
  const isRestored = useRef(false);
  const hasBarcodeCard = form.pendingBarcode !== null;
  useEffect(() => {
    if (hasBarcodeCard) list.current?.scrollTo({ y: 0, animated: false });
  }, [hasBarcodeCard]);
  return {
    ref: list,
    onContentSizeChange: () => {
      if (!isRestored.current) list.current?.scrollTo({ y: offset.current, animated: false });
      isRestored.current = true;
    },
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) => {
      if (isRestored.current) offset.current = nativeEvent.contentOffset.y;
    },
  };
}

function Rows({ form, barcodeOf, onOpenIngredient, onAddToSimulation }: IngredientListProps) {
  return form.ingredients.map((row) => (
    <IngredientCard
      key={row.tempId}
      row={row}
      hasBarcode={barcodeOf(row) !== undefined}
      onPress={() => onOpenIngredient(row.tempId)}
      onRemove={() => form.removeIngredient(row.tempId)}
      onAddToSimulation={onAddToSimulation && (() => onAddToSimulation(row))}
    />
  ));
}
