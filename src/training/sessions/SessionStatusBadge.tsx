import { useTranslation } from "react-i18next";
import { Badge } from "@/ui/lists/Badge";
import { getSessionStatusBadgeStyle } from "@/ui/theme/badgeColors";
import { useColors } from "@/ui/theme/theme";
import type { SessionStatus } from "@/values/sessionStatus";

export function SessionStatusBadge({ status }: { status: SessionStatus }) {
  const { t } = useTranslation();
  const { bg, text } = getSessionStatusBadgeStyle(status, useColors());
  return <Badge label={t(`events.sessions.status.${status}`)} bgColor={bg} textColor={text} />;
}
