import { useTranslation } from "react-i18next";
import { View } from "react-native";
import { FUEL_TIERS, type FuelTier } from "@/records/fuelTiers";
import { SegmentedControl } from "@/ui/forms/SegmentedControl";
import { MutedText } from "@/ui/MutedText";

interface TierFieldProps {
  tier: FuelTier;
  onChange: (tier: FuelTier) => void;
}

/** The choice of how long an event takes. */
export function TierField({ tier, onChange }: TierFieldProps) {
  const { t } = useTranslation();
  return (
    <View className="gap-1.5">
      <MutedText size="small">{t("events.field.tier")}</MutedText>
      <SegmentedControl options={TIER_OPTIONS} value={tier} onChange={onChange} />
    </View>
  );
}

const TIER_OPTIONS = FUEL_TIERS.map((tier) => ({
  value: tier,
  labelKey: `events.tier.${tier}` as const,
}));
