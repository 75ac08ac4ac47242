import { router } from "expo-router";
import Library from "lucide-react-native/icons/library";
import Users from "lucide-react-native/icons/users";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { View } from "react-native";
import { AdjustFiltersButton } from "@/food/filters/AdjustFiltersButton";
import { ListFilterSheet } from "@/food/filters/ListFilterSheet";
import { ListMessage } from "@/food/filters/ListMessage";
import { useFoodLibraryFilterStore } from "@/food/filters/useFoodLibraryFilterStore";
import { SegmentedControl } from "@/ui/forms/SegmentedControl";
import { useHeaderActions } from "@/ui/header/headerActions";
import { AppAlert } from "@/ui/overlays/AppAlert";
import { LoadError } from "@/ui/screen/LoadError";
import { ScreenLoading } from "@/ui/screen/ScreenLoading";
import { DuplicatesBanner } from "./DuplicatesBanner";
import { LibraryList } from "./LibraryList";
import { SystemFoodsSource } from "./SystemFoodsSource";
import { useCommunityLock } from "./useCommunityLock";
import type { LibrarySource } from "./useFoodsOfSource";
import { useShownLibrary } from "./useShownLibrary";
import { useUpdateSystemFoods } from "./useUpdateSystemFoods";

const TABS = [
  { value: "user", labelKey: "foodLibrary.tabMine" },
  { value: "community", labelKey: "foodLibrary.tabCommunity" },
  { value: "seed", labelKey: "foodLibrary.tabSystem" },
] as const;

const HIDING = {
  deleteTitle: "foodLibrary.hideTitle",
  deleteMessage: "foodLibrary.hideMessage",
} as const;

const TEXTS = {
  user: {
    empty: "foodLibrary.empty",
    deleteTitle: "foodLibrary.deleteTitle",
    deleteMessage: "foodLibrary.deleteMessage",
  },
  community: { empty: "foodLibrary.emptyCommunity", ...HIDING },
  seed: { empty: "foodLibrary.emptySystem", ...HIDING },
} as const;

/** The foods that are kept to be logged again: the user's own, other users', and the built-in ones. */
export function FoodLibraryScreen() {
  const { t } = useTranslation();
  const [source, setSource] = useState<LibrarySource>("user");
  const isOwn = source === "user";
  const texts = TEXTS[source];
  const communityLock = useCommunityLock();
  const lock = source === "community" ? communityLock : null;
  const library = useShownLibrary(source);
  const filters = useFoodLibraryFilterStore((state) => state.filters);
  const showDuplicates = useFoodLibraryFilterStore((state) => state.showDuplicatesOnly);
  const systemFoods = useUpdateSystemFoods();
  useHeaderActions({
    filterable: library.hasRows && !lock,
    onAdd: isOwn ? addFood : null,
    onUpdateSystemFoods: systemFoods.update,
  });

  const body = () => {
    if (lock) return <ListMessage Icon={Users} text={t(lock)} />;
    if (library.failed) {
      return (
        <View className="px-5 pt-2">
          <LoadError onRetry={library.reload} />
        </View>
      );
    }
    if (library.isLoading) return <ScreenLoading />;
    if (!library.hasRows) return <ListMessage Icon={Library} text={t(texts.empty)} />;
    if (library.rows.length === 0) {
      return (
        <ListMessage Icon={Library} text={t("foodLibrary.noResults")}>
          <AdjustFiltersButton store={useFoodLibraryFilterStore} />
        </ListMessage>
      );
    }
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
        {source === "seed" && <SystemFoodsSource />}
      </View>
      {body()}
      <ListFilterSheet
        store={useFoodLibraryFilterStore}
        hideDraftsOnly={!isOwn}
        hideDuplicatesOnly={!isOwn}
      />
      <AppAlert {...systemFoods.alert} onClose={systemFoods.clearAlert} />
    </View>
  );
}

function addFood() {
  router.push("/add-entry?library=1");
}
