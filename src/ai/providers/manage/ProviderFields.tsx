import { useTranslation } from "react-i18next";
import { FormField } from "@/ui/forms/FormField";
import type { ProviderDraft } from "./providerDraft";

interface ProviderFieldsProps {
  draft: ProviderDraft;
  onChange: (draft: ProviderDraft) => void;
}

const AS_TYPED = { autoCapitalize: "none", autoCorrect: false } as const;

export function ProviderFields({ draft, onChange }: ProviderFieldsProps) {
  const { t } = useTranslation();
  const { type, label, apiKey, baseUrl } = draft;
  return (
    <>
      {type === "custom" && (
        <>
          <FormField
            label={t("settings.aiProviderLabelField")}
            value={label}
            onChangeText={(text) => onChange({ ...draft, label: text })}
            {...AS_TYPED}
          />
          <FormField
            label={t("settings.aiProviderBaseUrl")}
            placeholder="https://api.example.com/v1"
            value={baseUrl}
            onChangeText={(text) => onChange({ ...draft, baseUrl: text })}
            inputMode="url"
            {...AS_TYPED}
          />
        </>
      )}
      <FormField
        label={t("settings.aiProviderApiKey")}
        placeholder={t("settings.aiProviderApiKeyPlaceholder")}
        value={apiKey}
        onChangeText={(text) => onChange({ ...draft, apiKey: text })}
        secureTextEntry
        {...AS_TYPED}
      />
    </>
  );
}
