import { useTranslation } from "react-i18next";
import type { FoodLibraryRow } from "@/records/rows.types";
import { Badge } from "@/ui/lists/Badge";
import { useColors } from "@/ui/theme/theme";
import { FoodPer100Row } from "./FoodPer100Row";

interface OverwriteFoodRowProps {
  item: FoodLibraryRow;
  onPress?: () => void;
}

/** A food of the library that a new one of the same name would overwrite. */
export function OverwriteFoodRow({ item, onPress }: OverwriteFoodRowProps) {
  const { t } = useTranslation();
  const { warning } = useColors();
  return (
    <FoodPer100Row
      name={item.name}
      values={item}
      borderColor={warning}
      onPress={onPress}
      trailingBadge={
        onPress && (
          <Badge
            bordered
            label={t("foodSuggestions.overwrite")}
            borderColor={warning}
            textColor={warning}
          />
        )
      }
    />
  );
}
