import { useTranslation } from "react-i18next";
import { View } from "react-native";
import { sumIngredients } from "@/ai/estimate/sumIngredients";
import { EntryRowBody } from "@/food/rows/EntryRowBody";
import { FoodKindBadge } from "@/food/rows/FoodKindBadge";
import { MacroTotalsRow } from "@/food/rows/MacroTotalsRow";
import { simBasketSwipeAction } from "@/food/rows/simBasketSwipeAction";
import { Badge } from "@/ui/lists/Badge";
import { SectionHeader } from "@/ui/lists/SectionHeader";
import { SwipeableRow } from "@/ui/lists/SwipeableRow";
import { MutedText } from "@/ui/MutedText";
import { tellSaveFailure } from "@/ui/overlays/tellSaveFailure";
import { useColors } from "@/ui/theme/theme";
import { roundWhole } from "@/values/numbers";
import { dietItemValues } from "./dietItemValues";
import type { ResolvedDietItem } from "./resolveDietItem";
import type { useCompleteDay } from "./useCompleteDay";

interface ProposedFoodsProps {
  day: ReturnType<typeof useCompleteDay>;
  /** Leads to where the food can be logged. */
  onOpen: (item: ResolvedDietItem) => void;
}

/** What came of the last request, if there is anything to say. */
export function ProposedFoods({ day, onOpen }: ProposedFoodsProps) {
  const { t } = useTranslation();
  const { simulation } = useColors();
  const { items, overTarget, hasResult, addToBasket } = day;
  if (overTarget) return <MutedText>{t("completeToday.overTarget")}</MutedText>;
  if (!hasResult) return null;
  if (items.length === 0) return <MutedText>{t("completeToday.empty")}</MutedText>;
  const { grams, ...totals } = sumIngredients(items.map(dietItemValues));
  return (
    <View>
      <SectionHeader label={t("completeToday.resultsLabel")} className="mb-1" />
      <MutedText size="fine" className="mb-3">
        {t("completeToday.resultsHint")}
      </MutedText>
      <MacroTotalsRow {...totals} kcalColor={simulation} style={{ marginBottom: 12 }} />
      {items.map((item, index) => (
        <ProposedFood
          // Two foods from outside the library may have the same name.
          // biome-ignore lint/suspicious/noArrayIndexKey: a proposal's foods never change places
          key={index}
          item={item}
          onPress={() => onOpen(item)}
          onAdd={() => addToBasket(item).catch(tellSaveFailure("Adding a proposed food"))}
        />
      ))}
    </View>
  );
}

interface ProposedFoodProps {
  item: ResolvedDietItem;
  onPress: () => void;
  onAdd: () => void;
}

function ProposedFood({ item, onPress, onAdd }: ProposedFoodProps) {
  const { t } = useTranslation();
  const { simulation } = useColors();
  const { name, grams, kcal, fat, carbs, protein } = dietItemValues(item);
  const { kind } = item.source;
  const add = simBasketSwipeAction({
    color: simulation,
    label: t("simulation.addToSimulation"),
    inBasket: false,
    onPress: onAdd,
  });
  return (
    <SwipeableRow rightActions={[add]}>
      <EntryRowBody
        name={name}
        kcal={kcal}
        fat={fat}
        carbs={carbs}
        protein={protein}
        onPress={onPress}
        quantity={roundWhole(grams)}
        trailingBadge={
          kind === "external" ? (
            <Badge bordered label={t("completeToday.estimate")} textClassName="text-muted" />
          ) : (
            <FoodKindBadge kind={kind} />
          )
        }
      />
    </SwipeableRow>
  );
}
