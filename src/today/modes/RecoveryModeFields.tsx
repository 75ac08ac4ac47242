import type { ParseKeys } from "i18next";
import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import { RECOVERY_DAYS_MAX, RECOVERY_DAYS_MIN } from "@/diet/modes/recoveryMode";
import { FormField } from "@/ui/forms/FormField";
import { SwitchRow } from "@/ui/forms/SwitchRow";
import { SmoothHeight } from "@/ui/SmoothHeight";

interface RecoveryModeFieldsProps {
  enabled: boolean;
  onEnabledChange: (enabled: boolean) => void;
  daysText: string;
  onDaysTextChange: (text: string) => void;
  showDays?: boolean;
  toggleLabelKey?: ParseKeys;
}

export function RecoveryModeFields({
  enabled,
  onEnabledChange,
  daysText,
  onDaysTextChange,
  showDays = true,
  toggleLabelKey = "recoveryMode.enableToggle",
}: RecoveryModeFieldsProps) {
  const { t } = useTranslation();
  return (
    <View>
      <SwitchRow
        className="py-2"
        title={t(toggleLabelKey)}
        value={enabled}
        onValueChange={onEnabledChange}
      />
      <SmoothHeight>
        {enabled && showDays && (
          <View className="gap-1.5 pt-2">
            <FormField
              label={t("recoveryMode.daysLabel")}
              keyboardType="number-pad"
              placeholder={String(RECOVERY_DAYS_MIN)}
              value={daysText}
              onChangeText={onDaysTextChange}
            />
            <Text className="text-xs text-muted">
              {t("recoveryMode.daysHint", { min: RECOVERY_DAYS_MIN, max: RECOVERY_DAYS_MAX })}
            </Text>
          </View>
        )}
      </SmoothHeight>
    </View>
  );
}
