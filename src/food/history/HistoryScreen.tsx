import { type ReactNode, useMemo } from "react";
import { useTranslation } from "react-i18next";
import { ActivityIndicator, Text, View } from "react-native";
import { useDatabase } from "@/db/DatabaseProvider";
import { deleteAllFoodHistory } from "@/db/entries";
import { selectActiveFilterCount } from "@/food/filters/countActiveFilters";
import { ListFilterSheet } from "@/food/filters/ListFilterSheet";
import { useHistoryFilterStore } from "@/food/filters/useHistoryFilterStore";
import { useMealTags } from "@/food/tags/useMealTags";
import { Button } from "@/ui/Button";
import { useHeaderActions } from "@/ui/header/headerActions";
import { confirm } from "@/ui/overlays/confirm";
import { tellSaveFailure } from "@/ui/overlays/tellSaveFailure";
import { LoadError } from "@/ui/screen/LoadError";
import { ScreenBody } from "@/ui/screen/ScreenBody";
import { useColors } from "@/ui/theme/theme";
import { useStableCallback } from "@/ui/useStableCallback";
import { HistoryList } from "./HistoryList";
import { listHistory } from "./listHistory";
import { useFoodHistory } from "./useFoodHistory";

/** All food that was ever logged, day by day. */
export function HistoryScreen() {
  const { t } = useTranslation();
  const { groups, status, reload } = useFoodHistory();
  const { tags, loading: areTagsLoading } = useMealTags();
  const filters = useHistoryFilterStore((state) => state.filters);
  const tagsById = useMemo(() => new Map(tags.map((tag) => [tag.id, tag])), [tags]);
  const items = useMemo(() => listHistory(groups, filters, tagsById), [groups, filters, tagsById]);
  const removeAll = useRemoveAll();
  const hasFood = groups.length > 0;
  useHeaderActions({ filterable: hasFood, onRemoveAll: hasFood ? removeAll : null });

  const body = () => {
    if (status === "failed") {
      return (
        <ScreenBody>
          <LoadError onRetry={reload} />
        </ScreenBody>
      );
    }
    if (items.length > 0 && !areTagsLoading) return <HistoryList items={items} tags={tagsById} />;
    if (status === "loading" || areTagsLoading) return <Loading />;
    return hasFood ? <NoResults /> : <Message text={t("history.empty")} />;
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

function Loading() {
  const { tabTint } = useColors();
  return (
    <View className="flex-1 items-center justify-center">
      <ActivityIndicator size="large" color={tabTint} />
    </View>
  );
}

function NoResults() {
  const { t } = useTranslation();
  const isFiltered = useHistoryFilterStore(selectActiveFilterCount) > 0;
  const openSheet = useHistoryFilterStore((state) => state.openSheet);
  return (
    <Message text={t("history.noResults")}>
      {isFiltered && <Button size="md" label={t("listFilter.adjust")} onPress={openSheet} />}
    </Message>
  );
}

function Message({ text, children }: { text: string; children?: ReactNode }) {
  return (
    <View className="flex-1 items-center justify-center gap-3 px-6">
      <Text className="text-center text-sm text-muted">{text}</Text>
      {children}
    </View>
  );
}
