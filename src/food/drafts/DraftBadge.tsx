import { useTranslation } from "react-i18next";
import { Badge } from "@/ui/lists/Badge";
import { getDraftBadgeStyle } from "@/ui/theme/badgeColors";
import { useColors } from "@/ui/theme/theme";

/** Marks a draft, and a record with unsaved edits. */
export function DraftBadge() {
  const { t } = useTranslation();
  const { bg, text } = getDraftBadgeStyle(useColors());
  return <Badge size="small" label={t("drafts.badge")} bgColor={bg} textColor={text} />;
}
