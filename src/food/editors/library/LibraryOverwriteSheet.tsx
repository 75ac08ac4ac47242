import { useTranslation } from "react-i18next";
import { View } from "react-native";
import { ScanDataNotice } from "@/food/scanner/ScanDataNotice";
import { OverwriteFoodRow } from "@/food/search/OverwriteFoodRow";
import type { FoodLibraryRow } from "@/records/rows.types";
import { BottomSheet } from "@/ui/overlays/BottomSheet";

interface LibraryOverwriteSheetProps {
  visible: boolean;
  rows: readonly FoodLibraryRow[];
  onChoose: (id: string) => void;
  onClose: () => void;
}

/** Lets the user choose which food of the library a new one of the same name overwrites. */
export function LibraryOverwriteSheet({
  visible,
  rows,
  onChoose,
  onClose,
}: LibraryOverwriteSheetProps) {
  const { t } = useTranslation();
  return (
    <BottomSheet visible={visible} title={t("addEntry.overwriteSheet.title")} onClose={onClose}>
      <View className="gap-3">
        <ScanDataNotice visible message={t("addEntry.overwriteSheet.hint")} />
        <View>
          {rows.map((food) => (
            <OverwriteFoodRow
              key={food.id}
              item={food}
              onPress={() => {
                // A slow phone may get to a second tap only now.
                if (visible) onChoose(food.id);
              }}
            />
          ))}
        </View>
      </View>
    </BottomSheet>
  );
}
