import { router, useNavigation } from "expo-router";
import { useCallback, useState } from "react";
import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import type { DishIngredient, DishWithIngredients } from "@/db/tables/dishes";
import type { MealTag } from "@/db/tables/mealTags";
import { type DayImpactBase, useDayImpactBase } from "@/diet/targets/useDayImpactBase";
import { DishTotalsCard } from "@/food/dishes/DishTotalsCard";
import { MissingDish } from "@/food/dishes/MissingDish";
import { OfferedDraft } from "@/food/drafts/OfferedDraft";
import { MealDateCard } from "@/food/editors/steps/MealDateCard";
import { buildUseAsFoodRoute } from "@/food/ingredients/buildUseAsFoodRoute";
import { IngredientRowBody } from "@/food/ingredients/IngredientRowBody";
import { useFoodBarcodesByName } from "@/food/library/useFoodBarcodesByName";
import { DailyImpactCard } from "@/food/portion/DailyImpactCard";
import { useMealTags } from "@/food/tags/useMealTags";
import { foodNameKey } from "@/records/foodNameKey";
import { scaleTotals } from "@/records/totals";
import { FormActionBar } from "@/ui/forms/FormActionBar";
import { useStayWhileSaving } from "@/ui/forms/useStayWhileSaving";
import { HeaderActionsRow } from "@/ui/header/HeaderActionsRow";
import { HeaderBackButton } from "@/ui/header/HeaderBackButton";
import { ScreenHeader } from "@/ui/header/ScreenHeader";
import { ShareLinkButton } from "@/ui/header/ShareLinkButton";
import { useHeaderMenu } from "@/ui/header/useHeaderMenu";
import { HintSheet } from "@/ui/help/HintSheet";
import { TagBadge } from "@/ui/lists/TagBadge";
import { memoControl } from "@/ui/memoControl";
import { AppAlert } from "@/ui/overlays/AppAlert";
import { useAppAlert } from "@/ui/overlays/useAppAlert";
import { ScreenBody } from "@/ui/screen/ScreenBody";
import { useRouteParams } from "@/ui/screen/useRouteParams";
import { useHeld } from "@/ui/useHeld";
import { useStableCallback } from "@/ui/useStableCallback";
import { EditDeleteMenu } from "./EditDeleteMenu";
import { LogDishActionsSheet } from "./LogDishActionsSheet";
import type { LogDishRouteParams } from "./logDishUpdateRoute";
import { UseAsFoodSwipeRow } from "./UseAsFoodSwipeRow";
import { type LogDish, useLogDish } from "./useLogDish";

/** Logs a dish with the amounts that were eaten, or changes what was logged from it. */
export function LogDishScreen() {
  const { t } = useTranslation();
  const params: LogDishRouteParams = useRouteParams();
  const isUpdate = Boolean(params.entryId);
  const { alertMsg, showAlert, clearAlert } = useAppAlert();
  const [isMoreOpen, setIsMoreOpen] = useState(false);
  const logDish = useLogDish({ ...params, onInvalid: (messageKey) => showAlert(t(messageKey)) });
  const { dish, isSaving } = logDish;
  const mealTags = useMealTags();
  const day = useDayImpactBase(logDish.date, params.entryId);
  useLogDishHeader(logDish);
  useStayWhileSaving(isSaving);

  // What came later would draw the form again, and count its numbers up.
  const [isReady, setIsReady] = useState(false);
  if (!isReady && dish && !mealTags.loading && !day.loading) setIsReady(true);
  if (!dish || !isReady) return <MissingDish {...logDish} />;
  return (
    <>
      <ScreenBody
        saving={isSaving}
        contentClassName="gap-4 p-5 pb-10"
        top={<OfferedDraft visible={logDish.isDraftOffered} form={logDish} />}
        footer={
          <FormActionBar
            mainLabel={t(isUpdate ? "logDish.updateInLog" : "entryDetail.addToLog")}
            onMain={isUpdate ? logDish.updateInLog : logDish.log}
            mainLoading={isSaving}
            onBack={router.back}
            backAccessibilityLabel={t("common.cancel")}
            onMore={() => setIsMoreOpen(true)}
            moreAccessibilityLabel={t("logDish.moreActions")}
          />
        }
      >
        <DishTitle dish={dish} tags={mealTags.tags} />
        <MealDateCard date={logDish.date} onChangeDate={logDish.setDate} />
        <Ingredients dish={dish} logDish={logDish} />
        <Summary logDish={logDish} day={day} />
      </ScreenBody>
      <LogDishActionsSheet
        visible={isMoreOpen}
        onClose={() => setIsMoreOpen(false)}
        logDish={logDish}
        isUpdate={isUpdate}
      />
      <AppAlert message={alertMsg} onClose={clearAlert} />
    </>
  );
}

function useLogDishHeader({ dish, isGone, isSaving, hasOwnDraft, ...actions }: LogDish) {
  const { t } = useTranslation();
  const hasDish = dish !== null;
  const onShare = useStableCallback(actions.share);
  const onEdit = useStableCallback(actions.edit);
  const onDuplicate = useStableCallback(actions.duplicate);
  const onDiscardDraft = useStableCallback(actions.discardOwnDraft);
  const onDelete = useStableCallback(actions.remove);
  // The same one until it changes: the screen is drawn anew at each keystroke.
  const header = useCallback(
    () => (
      <ScreenHeader
        title={t("logDish.title")}
        left={<HeaderBackButton disabled={isSaving} />}
        right={
          hasDish && (
            <HeaderActionsRow>
              <ShareLinkButton accessibilityLabel={t("logDish.share")} onShare={onShare} />
              <EditDeleteMenu
                onEdit={onEdit}
                onDuplicate={onDuplicate}
                onDiscardDraft={hasOwnDraft ? onDiscardDraft : undefined}
                onDelete={onDelete}
                disabled={isSaving}
              />
            </HeaderActionsRow>
          )
        }
      />
    ),
    [t, hasDish, isSaving, hasOwnDraft, onShare, onEdit, onDuplicate, onDiscardDraft, onDelete],
  );
  useHeaderMenu(useNavigation(), () => (hasDish || isGone ? { header } : null));
}

function DishTitle({ dish, tags }: { dish: DishWithIngredients; tags: readonly MealTag[] }) {
  const tag = tags.find(({ id }) => id === dish.default_tag_id);
  return (
    <View className="flex-row items-center gap-2">
      <Text
        accessibilityRole="header"
        numberOfLines={1}
        className="shrink text-xl font-bold text-foreground"
      >
        {dish.name}
      </Text>
      {tag && (
        <View className="max-w-[40%]">
          <TagBadge tag={tag} />
        </View>
      )}
    </View>
  );
}

function Ingredients({ dish, logDish }: { dish: DishWithIngredients; logDish: LogDish }) {
  const { t } = useTranslation();
  const barcodes = useFoodBarcodesByName(dish.ingredients.map(({ food_name }) => food_name));
  const [isHinting, setIsHinting] = useState(false);
  const { weights, excludedIds, setWeight, toggleExcluded } = logDish;
  return (
    // Each row keeps its distance from a next one.
    <View className="-mb-2">
      <HintSheet
        hintId="logDishSwipe"
        title={t("logDish.swipeHint.title")}
        body={t("logDish.swipeHint.body")}
        onVisibleChange={setIsHinting}
      />
      {dish.ingredients.map((ingredient, index) => (
        <Ingredient
          key={ingredient.id}
          ingredient={ingredient}
          weight={weights[ingredient.id] ?? ""}
          isExcluded={excludedIds.has(ingredient.id)}
          hasBarcode={barcodes.has(foodNameKey(ingredient.food_name))}
          peek={isHinting && index === 0}
          onChangeWeight={(text) => setWeight(ingredient, text)}
          onToggle={() => toggleExcluded(ingredient)}
        />
      ))}
    </View>
  );
}

interface IngredientProps {
  ingredient: DishIngredient;
  /** As typed. */
  weight: string;
  isExcluded: boolean;
  hasBarcode: boolean;
  peek: boolean;
  onChangeWeight: (text: string) => void;
  onToggle: () => void;
}

const Ingredient = memoControl(function Ingredient({
  ingredient,
  weight,
  isExcluded,
  hasBarcode,
  peek,
  onChangeWeight,
  onToggle,
}: IngredientProps) {
  const { t } = useTranslation();
  return (
    <UseAsFoodSwipeRow
      peek={peek}
      onUseAsFood={() => router.push(buildUseAsFoodRoute(ingredient, weight))}
    >
      <IngredientRowBody
        name={ingredient.food_name}
        kcalPer100={ingredient.kcal_per_100}
        weight={weight}
        kcalUnit={t("addEntry.kcalUnit")}
        hasBarcode={hasBarcode}
        hint={t(isExcluded ? "logDish.tapToIncludeIngredient" : "logDish.tapToExcludeIngredient")}
        onPress={onToggle}
        muted={isExcluded}
        weightInput={{ onChangeText: onChangeWeight, editable: !isExcluded }}
      />
    </UseAsFoodSwipeRow>
  );
});

/** What the portion contains, and what it would do to the day. */
function Summary({ logDish, ...props }: { logDish: LogDish; day: DayImpactBase }) {
  const { totals, portions, isSaving } = logDish;
  // Once it is saved the day holds the dish, too, which would count twice until the screen has closed.
  const day = useHeld(props.day, isSaving);
  const eaten = scaleTotals(totals, portions);
  return (
    <>
      <DishTotalsCard totals={totals} weight={totals.weight} />
      <DailyImpactCard
        beforeKcal={day.beforeKcal}
        entryKcal={eaten.kcal}
        targetKcal={day.targetKcal}
        macros={{ before: day.beforeMacros, entry: eaten, targets: day.macroTargets }}
      />
    </>
  );
}
