import { router } from "expo-router";
import Library from "lucide-react-native/icons/library";
import { type ReactNode, useState } from "react";
import { useTranslation } from "react-i18next";
import { ActivityIndicator, Text, View } from "react-native";
import { FadeIn } from "react-native-reanimated";
import { selectActiveFilterCount } from "@/food/filters/countActiveFilters";
import { ListFilterSheet } from "@/food/filters/ListFilterSheet";
import { useFoodLibraryFilterStore } from "@/food/filters/useFoodLibraryFilterStore";
import { Button } from "@/ui/Button";
import { SegmentedControl } from "@/ui/forms/SegmentedControl";
import { useHeaderActions } from "@/ui/header/headerActions";
import { LoadError } from "@/ui/screen/LoadError";
import { AnimatedView } from "@/ui/theme/animated";
import { useColors } from "@/ui/theme/theme";
import { DuplicatesBanner } from "./DuplicatesBanner";
import { LibraryList } from "./LibraryList";
import { SystemFoodsSource } from "./SystemFoodsSource";
import type { LibrarySource } from "./useLibraryFoods";
import { useShownLibrary } from "./useShownLibrary";

const TABS = [
  { value: "user", labelKey: "foodLibrary.tabMine" },
  { value: "seed", labelKey: "foodLibrary.tabSystem" },
] as const;

const TEXTS = {
  user: {
    empty: "foodLibrary.empty",
    deleteTitle: "foodLibrary.deleteTitle",
    deleteMessage: "foodLibrary.deleteMessage",
  },
  seed: {
    empty: "foodLibrary.emptySystem",
    deleteTitle: "foodLibrary.hideTitle",
    deleteMessage: "foodLibrary.hideMessage",
  },
} as const;

/** The foods that are kept to be logged again: the user's own, and those that come with the app. */
export function FoodLibraryScreen() {
  const { t } = useTranslation();
  const [source, setSource] = useState<LibrarySource>("user");
  const isOwn = source === "user";
  const texts = TEXTS[source];
  const library = useShownLibrary(source);
  const filters = useFoodLibraryFilterStore((state) => state.filters);
  const showDuplicates = useFoodLibraryFilterStore((state) => state.showDuplicatesOnly);
  useHeaderActions({ filterable: library.hasRows, onAdd: isOwn ? addFood : null });

  const body = () => {
    if (library.failed) {
      return (
        <View className="px-5 pt-2">
          <LoadError onRetry={library.reload} />
        </View>
      );
    }
    if (library.isLoading) return <Loading />;
    if (!library.hasRows) return <Message text={t(texts.empty)} />;
    if (library.rows.length === 0) return <NoResults />;
    return (
      <LibraryList
        // Another list begins at its top.
        key={source + JSON.stringify(filters)}
        rows={library.rows}
        deleteTitle={t(texts.deleteTitle)}
        deleteMessage={t(texts.deleteMessage)}
      />
    );
  };
  return (
    <View className="flex-1 bg-background">
      <View className="gap-3 px-5 py-3">
        <SegmentedControl options={TABS} value={source} onChange={setSource} />
        {library.duplicateCount > 0 && (
          <DuplicatesBanner count={library.duplicateCount} onPress={showDuplicates} />
        )}
        {!isOwn && <SystemFoodsSource />}
      </View>
      {body()}
      <ListFilterSheet
        store={useFoodLibraryFilterStore}
        hideDraftsOnly={!isOwn}
        hideDuplicatesOnly={!isOwn}
      />
    </View>
  );
}

function addFood() {
  router.push("/add-entry?library=1");
}

/** Most lists are there before it would be seen. */
const LOADING_APPEARS = FadeIn.delay(150);

function Loading() {
  const { tabTint } = useColors();
  return (
    <AnimatedView entering={LOADING_APPEARS} className="flex-1 items-center justify-center">
      <ActivityIndicator size="large" color={tabTint} />
    </AnimatedView>
  );
}

function NoResults() {
  const { t } = useTranslation();
  const isFiltered = useFoodLibraryFilterStore(selectActiveFilterCount) > 0;
  const openSheet = useFoodLibraryFilterStore((state) => state.openSheet);
  return (
    <Message text={t("foodLibrary.noResults")}>
      {isFiltered && <Button size="md" label={t("listFilter.adjust")} onPress={openSheet} />}
    </Message>
  );
}

function Message({ text, children }: { text: string; children?: ReactNode }) {
  const { sub } = useColors();
  return (
    <View className="flex-1 items-center justify-center gap-3 px-6">
      <Library size={48} color={sub} />
      <Text className="text-center text-sm text-muted">{text}</Text>
      {children}
    </View>
  );
}
