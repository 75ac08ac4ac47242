import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import type { FuelTier } from "@/records/fuelTiers";
import { DateField } from "@/ui/forms/DateField";
import { SwitchRow } from "@/ui/forms/SwitchRow";
import { SmoothHeight } from "@/ui/SmoothHeight";
import { atLocalNoon, todayISO } from "@/values/dates";
import { TierField } from "./TierField";

interface PreEventModeFieldsProps {
  enabled: boolean;
  onEnabledChange: (enabled: boolean) => void;
  dateText: string;
  onDateTextChange: (date: string) => void;
  maxDateISO: string;
  tier: FuelTier;
  onTierChange: (tier: FuelTier) => void;
}

export function PreEventModeFields({
  enabled,
  onEnabledChange,
  dateText,
  onDateTextChange,
  maxDateISO,
  tier,
  onTierChange,
}: PreEventModeFieldsProps) {
  const { t } = useTranslation();
  return (
    <View>
      <SwitchRow
        className="py-2"
        title={t("preEventMode.enableToggle")}
        value={enabled}
        onValueChange={onEnabledChange}
      />
      <SmoothHeight>
        {enabled && (
          <View className="gap-4 pt-2">
            <View className="gap-1.5">
              <DateField
                label={t("preEventMode.eventDateLabel")}
                placeholder={t("preEventMode.eventDatePlaceholder")}
                value={dateText}
                onChange={onDateTextChange}
                minimumDate={atLocalNoon(todayISO())}
                maximumDate={atLocalNoon(maxDateISO)}
              />
              <Text className="text-xs text-muted">{t("preEventMode.eventDateHint")}</Text>
            </View>
            <TierField tier={tier} onChange={onTierChange} />
          </View>
        )}
      </SmoothHeight>
    </View>
  );
}
