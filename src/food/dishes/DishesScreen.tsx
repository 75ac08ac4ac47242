import { router } from "expo-router";
import UtensilsCrossed from "lucide-react-native/icons/utensils-crossed";
import { useTranslation } from "react-i18next";
import { useLiveRead } from "@/db/live/useLiveRead";
import { useDrafts } from "@/food/drafts/useDrafts";
import { AdjustFiltersButton } from "@/food/filters/AdjustFiltersButton";
import { ListFilterSheet } from "@/food/filters/ListFilterSheet";
import { ListMessage } from "@/food/filters/ListMessage";
import { useDishFilterStore } from "@/food/filters/useDishFilterStore";
import { useMealTags } from "@/food/tags/useMealTags";
import { useFab } from "@/shell/tabs/FABHost";
import { TabScreenBody } from "@/shell/tabs/TabScreenBody";
import { useFabActions } from "@/shell/tabs/useFabActions";
import { useHeaderActions } from "@/ui/header/headerActions";
import { LoadError } from "@/ui/screen/LoadError";
import { ScreenLoading } from "@/ui/screen/ScreenLoading";
import { DishList } from "./DishList";
import { getSearchableDishes } from "./getSearchableDishes";
import { useDishActions } from "./useDishActions";
import { useShownDishes } from "./useShownDishes";

const PRIMARY_ACTIONS = ["createDish"] as const;

/** The saved dishes, and those that are still being composed. */
export function DishesScreen() {
  const { t } = useTranslation();
  // Both are read before the dishes: the list never seems empty, and no tag comes late.
  const drafts = useDrafts("dish");
  const { tags, loading: areTagsLoading } = useMealTags();
  const { value: dishes, status, reload } = useLiveRead(getSearchableDishes);
  const { removeAll, ...rowActions } = useDishActions();
  const shown = useShownDishes(dishes, drafts, tags);
  const filters = useDishFilterStore((state) => state.filters);
  const hasRows = Boolean(dishes?.length) || (dishes && drafts.newDrafts.length > 0);

  useHeaderActions({
    filterable: Boolean(hasRows),
    onRemoveAll: dishes?.length ? removeAll : null,
  });
  useFab({
    actions: useFabActions(PRIMARY_ACTIONS),
    onLongPress: () => router.push("/add-dish"),
  });

  /** What stands in the place of the list. */
  const message = () => {
    if (!dishes && status === "failed") return <LoadError onRetry={reload} />;
    if (!dishes || areTagsLoading) return <ScreenLoading />;
    if (!hasRows) {
      return (
        <ListMessage
          Icon={UtensilsCrossed}
          title={t("dishes.empty")}
          text={t("dishes.emptyDesc")}
        />
      );
    }
    return (
      <ListMessage Icon={UtensilsCrossed} text={t("dishes.noResults")}>
        <AdjustFiltersButton store={useDishFilterStore} />
      </ListMessage>
    );
  };
  return (
    <>
      {dishes && !areTagsLoading && shown.length > 0 ? (
        // Another list begins at its top.
        <DishList key={JSON.stringify(filters)} rows={shown} {...rowActions} />
      ) : (
        <TabScreenBody fill>{message()}</TabScreenBody>
      )}
      <ListFilterSheet store={useDishFilterStore} />
    </>
  );
}
