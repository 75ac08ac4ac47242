import { useTranslation } from "react-i18next";
import { matchesQuery } from "@/food/filters/listFilters";
import { useFoodLibrary } from "@/food/library/useFoodLibrary";
import type { FoodLibraryRow } from "@/records/rows.types";
import { MutedText } from "@/ui/MutedText";
import { LoadError } from "@/ui/screen/LoadError";
import { SectionLoading } from "@/ui/screen/SectionLoading";
import { FoodPer100Row } from "./FoodPer100Row";
import { PickList } from "./PickList";

interface LibraryPickListProps {
  query: string;
  onPick: (food: FoodLibraryRow) => void;
}

/** The foods of the library with the query in their names. */
export function LibraryPickList({ query, onPick }: LibraryPickListProps) {
  const { t } = useTranslation();
  const { items, loaded, failed, reload } = useFoodLibrary("all");
  if (!loaded) {
    return failed ? <LoadError onRetry={reload} /> : <SectionLoading />;
  }
  return (
    <PickList
      data={items.filter(({ name }) => matchesQuery(name, undefined, query))}
      keyExtractor={({ id }) => id}
      renderItem={({ item }) => (
        <FoodPer100Row name={item.name} values={item} onPress={() => onPick(item)} />
      )}
      ListEmptyComponent={
        <MutedText className="py-6 text-center">{t("foodLookup.noLibraryMatch")}</MutedText>
      }
    />
  );
}
