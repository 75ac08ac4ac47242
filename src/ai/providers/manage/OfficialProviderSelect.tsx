import { useTranslation } from "react-i18next";
import { View } from "react-native";
import { SegmentedControl } from "@/ui/forms/SegmentedControl";
import { MutedText } from "@/ui/MutedText";
import type { ModelFamily } from "../aiModels";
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
      <MutedText size="small">{t("settings.aiProviderSelectField")}</MutedText>
      <SegmentedControl
        options={options.map((type) => ({ value: type, labelKey: PROVIDER_TYPE_KEYS[type] }))}
        value={value}
        onChange={onChange}
      />
    </View>
  );
}
