import { router } from "expo-router";
import UtensilsCrossed from "lucide-react-native/icons/utensils-crossed";
import type { ReactNode } from "react";
import { useTranslation } from "react-i18next";
import { ActivityIndicator, Text, View } from "react-native";
import { useLiveRead } from "@/db/useLiveRead";
import { useDrafts } from "@/food/drafts/useDrafts";
import { selectActiveFilterCount } from "@/food/filters/countActiveFilters";
import { ListFilterSheet } from "@/food/filters/ListFilterSheet";
import { useDishFilterStore } from "@/food/filters/useDishFilterStore";
import { useMealTags } from "@/food/tags/useMealTags";
import { useFab } from "@/shell/tabs/FABHost";
import { TabScreenBody } from "@/shell/tabs/TabScreenBody";
import { useFabActions } from "@/shell/tabs/useFabActions";
import { Button } from "@/ui/Button";
import { useHeaderActions } from "@/ui/header/headerActions";
import { LoadError } from "@/ui/screen/LoadError";
import { useColors } from "@/ui/theme/theme";
import { DishList } from "./DishList";
import { getSearchableDishes } from "./getSearchableDishes";
import { useDishActions } from "./useDishActions";
import { useShownDishes } from "./useShownDishes";

const PRIMARY_ACTIONS = ["createDish"] as const;

/** The saved dishes, and those that are still being composed. */
export function DishesScreen() {
  // Both are read before the dishes: the list never seems empty, and no tag comes late.
  const drafts = useDrafts("dish");
  const { tags, loading: areTagsLoading } = useMealTags();
  const { value: dishes, status, reload } = useLiveRead(getSearchableDishes);
  const { removeAll, ...rowActions } = useDishActions();
  const shown = useShownDishes(dishes, drafts, tags);
  const hasRows = Boolean(dishes?.length) || (dishes && drafts.newDrafts.length > 0);

  useHeaderActions({
    filterable: Boolean(hasRows),
    onRemoveAll: dishes?.length ? removeAll : null,
  });
  useFab({
    actions: useFabActions(PRIMARY_ACTIONS),
    onLongPress: () => router.push("/add-dish"),
  });

  const body = () => {
    if (!dishes && status === "failed") {
      return (
        <TabScreenBody>
          <LoadError onRetry={reload} />
        </TabScreenBody>
      );
    }
    if (!dishes || areTagsLoading) return <Loading />;
    if (!hasRows) return <NoDishes />;
    if (shown.length === 0) return <NoResults />;
    return <DishList rows={shown} {...rowActions} />;
  };
  return (
    <>
      {body()}
      <ListFilterSheet store={useDishFilterStore} />
    </>
  );
}

function Loading() {
  const { tabTint } = useColors();
  return (
    <Centered>
      <ActivityIndicator size="large" color={tabTint} />
    </Centered>
  );
}

function NoDishes() {
  const { t } = useTranslation();
  const { sub } = useColors();
  return (
    <Centered>
      <UtensilsCrossed size={48} color={sub} />
      <Text className="text-center text-[17px] font-semibold leading-6 text-foreground">
        {t("dishes.empty")}
      </Text>
      <Text className="text-center text-sm text-muted">{t("dishes.emptyDesc")}</Text>
    </Centered>
  );
}

function NoResults() {
  const { t } = useTranslation();
  const { sub } = useColors();
  const isFiltered = useDishFilterStore(selectActiveFilterCount) > 0;
  const openSheet = useDishFilterStore((state) => state.openSheet);
  return (
    <Centered>
      <UtensilsCrossed size={48} color={sub} />
      <Text className="text-center text-sm text-muted">{t("dishes.noResults")}</Text>
      {isFiltered && <Button size="md" label={t("listFilter.adjust")} onPress={openSheet} />}
    </Centered>
  );
}

function Centered({ children }: { children: ReactNode }) {
  return (
    <TabScreenBody fill>
      <View className="grow items-center justify-center gap-3 px-6">{children}</View>
    </TabScreenBody>
  );
}
