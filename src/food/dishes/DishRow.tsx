import { router } from "expo-router";
import { memo } from "react";
import { useTranslation } from "react-i18next";
import type { DishSummary } from "@/db/tables/dishes";
import { DraftBadge } from "@/food/drafts/DraftBadge";
import { SwipeableEntryRow } from "@/food/rows/SwipeableEntryRow";
import { buildRoute } from "@/values/buildRoute";
import { dateFormat, localDateOf, toLocale } from "@/values/dates";

interface DishRowProps {
  dish: DishSummary;
  tag: { name: string; color: string } | undefined;
  /** Whether the dish has unsaved edits. */
  hasDraft: boolean;
  onDelete: (dishId: string) => void;
  onAddToSimBasket: (dish: DishSummary) => void;
}

/** "12/25/2026". */
const fmtCreated = dateFormat({});

/** A saved dish, which a press logs. */
export const DishRow = memo(function DishRow({
  dish,
  tag,
  hasDraft,
  onDelete,
  onAddToSimBasket,
}: DishRowProps) {
  const { t, i18n } = useTranslation();
  const { id, name, kcal, created_at, ingredientCount } = dish;
  const date = fmtCreated(localDateOf(created_at) ?? "", toLocale(i18n.language));
  const details = [
    t("dishes.ingredientCount", { count: ingredientCount }),
    t("dishes.createdOn", { date }),
  ];
  return (
    <SwipeableEntryRow
      id={id}
      name={name}
      kcal={kcal}
      subtitle={details.join(" · ")}
      badgeIcon={hasDraft && <DraftBadge />}
      tagName={tag?.name}
      tagColor={tag?.color}
      editRoute={buildRoute("/add-dish", { id })}
      onPress={() => router.push(buildRoute("/log-dish", { dishId: id }))}
      onDelete={onDelete}
      deleteTitle={t("common.deleteDishTitle")}
      deleteMessage={t("common.deleteDishMessage")}
      onAddToSimBasket={() => onAddToSimBasket(dish)}
    />
  );
});
