import { useMemo } from "react";
import { useTranslation } from "react-i18next";
import { View } from "react-native";
import { useDatabase } from "@/db/live/DatabaseProvider";
import { deleteAllFoodHistory } from "@/db/tables/entries";
import { AdjustFiltersButton } from "@/food/filters/AdjustFiltersButton";
import { selectActiveFilterCount } from "@/food/filters/countActiveFilters";
import { ListFilterSheet } from "@/food/filters/ListFilterSheet";
import { ListMessage } from "@/food/filters/ListMessage";
import { useHistoryFilterStore } from "@/food/filters/useHistoryFilterStore";
import { useMealTags } from "@/food/tags/useMealTags";
import { useHeaderActions } from "@/ui/header/headerActions";
import { confirm } from "@/ui/overlays/confirm";
import { tellSaveFailure } from "@/ui/overlays/tellSaveFailure";
import { LoadError } from "@/ui/screen/LoadError";
import { ScreenBody } from "@/ui/screen/ScreenBody";
import { ScreenLoading } from "@/ui/screen/ScreenLoading";
import { useStableCallback } from "@/ui/useStableCallback";
import { HistoryList } from "./HistoryList";
import { listHistory } from "./listHistory";
import { useFoodHistory } from "./useFoodHistory";

/** All food that was ever logged, day by day. */
export function HistoryScreen() {
  const { t, i18n } = useTranslation();
  const isFiltered = useHistoryFilterStore(selectActiveFilterCount) > 0;
  const { groups, status, reload, showMore } = useFoodHistory({ isWhole: isFiltered });
  const { tags, loading: areTagsLoading } = useMealTags();
  const filters = useHistoryFilterStore((state) => state.filters);
  const tagsById = useMemo(() => new Map(tags.map((tag) => [tag.id, tag])), [tags]);
  const items = useMemo(
    () => listHistory(groups, filters, tagsById, i18n.language),
    [groups, filters, tagsById, i18n.language],
  );
  const removeAll = useRemoveAll();
  const hasFood = groups.length > 0;
  useHeaderActions({ filterable: hasFood, onRemoveAll: hasFood ? removeAll : null });

  const body = () => {
    if (areTagsLoading) return <ScreenLoading />;
    if (items.length > 0) {
      // Another list begins at its top.
      return (
        <HistoryList
          key={JSON.stringify(filters)}
          items={items}
          tags={tagsById}
          onEndReached={showMore}
          status={status}
          onRetry={reload}
        />
      );
    }
    if (status === "failed") {
      return (
        <ScreenBody>
          <LoadError onRetry={reload} />
        </ScreenBody>
      );
    }
    if (status === "loading") return <ScreenLoading />;
    if (!hasFood) return <ListMessage text={t("history.empty")} />;
    return (
      <ListMessage text={t("history.noResults")}>
        <AdjustFiltersButton store={useHistoryFilterStore} />
      </ListMessage>
    );
  };
  return (
    <View className="flex-1 bg-background">
      {body()}
      <ListFilterSheet store={useHistoryFilterStore} />
    </View>
  );
}

function useRemoveAll() {
  const { t } = useTranslation();
  const db = useDatabase();
  const removeAll = async () => {
    const isSure = await confirm({
      title: t("history.removeAllTitle"),
      message: t("history.removeAllMessage"),
      confirmLabel: t("history.removeAll"),
    });
    if (isSure) await deleteAllFoodHistory(db);
  };
  return useStableCallback(() => {
    removeAll().catch(tellSaveFailure("deleteAllFoodHistory"));
  });
}
