import { useTranslation } from "react-i18next";
import { Badge } from "@/ui/lists/Badge";
import { getFoodKindBadgeStyle } from "@/ui/theme/badgeColors";

export function FoodKindBadge({ kind }: { kind: "food" | "dish" }) {
  const { t } = useTranslation();
  return <Badge label={t(`foodSuggestions.kind.${kind}`)} {...getFoodKindBadgeStyle(kind)} />;
}
