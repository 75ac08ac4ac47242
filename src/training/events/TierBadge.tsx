import { useTranslation } from "react-i18next";
import { FUEL_TIER_COLOR, type FuelTier } from "@/records/fuelTiers";
import { TagBadge } from "@/ui/lists/TagBadge";

export function TierBadge({ tier }: { tier: FuelTier }) {
  const { t } = useTranslation();
  return <TagBadge tag={{ name: t(`events.tier.${tier}`), color: FUEL_TIER_COLOR[tier] }} />;
}
