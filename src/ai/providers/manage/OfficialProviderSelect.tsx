import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import type { ModelFamily } from "@/ai/remote/aiModels";
import { SegmentedControl } from "@/ui/forms/SegmentedControl";
import { PROVIDER_TYPE_KEYS } from "./providerTypeKeys";

interface OfficialProviderSelectProps {
  value: ModelFamily;
  options: readonly ModelFamily[];
  onChange: (type: ModelFamily) => void;
}

export function OfficialProviderSelect({ value, options, onChange }: OfficialProviderSelectProps) {
  const { t } = useTranslation();
  return (
    <View className="gap-1.5">
      <Text className="text-[13px] leading-[18px] text-muted">
        {t("settings.aiProviderSelectField")}
      </Text>
      <SegmentedControl
        options={options.map((type) => ({ value: type, labelKey: PROVIDER_TYPE_KEYS[type] }))}
        value={value}
        onChange={onChange}
      />
    </View>
  );
}
