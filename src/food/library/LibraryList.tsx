import { router } from "expo-router";
import { useState } from "react";
import { View } from "react-native";
import { DishPickerSheet } from "@/food/dishes/DishPickerSheet";
import { DraftRow } from "@/food/drafts/DraftRow";
import { buildAddToDishRoute } from "@/food/ingredients/buildAddToDishRoute";
import type { FoodLibraryRow } from "@/records/rows.types";
import { LongList } from "@/ui/lists/LongList";
import { useStackListContent } from "@/ui/screen/useStackListContent";
import { libraryRowToHistoryRow } from "./buildLibraryEditRoute";
import { LibraryFoodRow } from "./LibraryFoodRow";
import type { LibraryListRow } from "./listLibrary";

interface LibraryListProps {
  rows: readonly LibraryListRow[];
  deleteTitle: string;
  deleteMessage: string;
}

export function LibraryList({ rows, ...deletion }: LibraryListProps) {
  const contentStyle = useStackListContent();
  const [addedToDish, setAddedToDish] = useState<FoodLibraryRow | null>(null);
  return (
    <>
      <LongList
        data={rows}
        keyExtractor={({ id }) => id}
        getItemType={(row) => ("draft" in row ? "draft" : "food")}
        renderItem={({ item }) => (
          <View className="px-5">
            {"draft" in item ? (
              <DraftRow draft={item.draft} />
            ) : (
              <LibraryFoodRow food={item.food} onAddToDish={setAddedToDish} {...deletion} />
            )}
          </View>
        )}
        // A list at its top would hide what is added there.
        maintainVisibleContentPosition={NOT_MAINTAINED}
        contentContainerStyle={contentStyle}
        showsVerticalScrollIndicator={false}
      />
      <DishPickerSheet
        visible={addedToDish !== null}
        onClose={() => setAddedToDish(null)}
        onSelectDish={({ id }) => {
          if (!addedToDish) return;
          router.push(buildAddToDishRoute(id, libraryRowToHistoryRow(addedToDish)));
        }}
      />
    </>
  );
}

const NOT_MAINTAINED = { disabled: true };
