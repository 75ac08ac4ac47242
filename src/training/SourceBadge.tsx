import { useTranslation } from "react-i18next";
import type { EventRecord } from "@/records/eventRecord";
import { isPlanSessionEvent } from "@/training/plans/stored/planSessionEvent";
import { TagBadge } from "@/ui/lists/TagBadge";

interface SourceBadgeProps {
  event: Pick<EventRecord, "id" | "source">;
}

/** Where an event or session comes from; nothing for a plan's own, which stand in no calendar. */
export function SourceBadge({ event }: SourceBadgeProps) {
  const { t } = useTranslation();
  if (isPlanSessionEvent(event)) return null;
  const tag =
    event.source === "intervals"
      ? { name: t("events.badge.intervals"), color: "red" }
      : { name: t("events.badge.manual"), color: "blue" };
  return <TagBadge tag={tag} />;
}
