import { useTranslation } from "react-i18next";
import { View } from "react-native";
import { useMealTags } from "@/food/tags/useMealTags";
import { TagChipPicker } from "@/ui/forms/TagChipPicker";
import { SectionHeader } from "@/ui/lists/SectionHeader";

interface EstimateTagPickerProps {
  value: string | null;
  onChange: (tagId: string | null) => void;
}

/** For which meal an estimate is, above its `AiEstimateReview`. */
export function EstimateTagPicker({ value, onChange }: EstimateTagPickerProps) {
  const { t } = useTranslation();
  const { tags, loading } = useMealTags();
  // Until they are read it keeps the place of the tags that nearly everybody has.
  if (tags.length === 0 && !loading) return null;
  return (
    <View>
      <SectionHeader label={t("mealTags.label")} />
      <TagChipPicker tags={tags} value={value} onChange={onChange} />
    </View>
  );
}
