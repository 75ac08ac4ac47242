import { router } from "expo-router";
import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import type { AiProvider } from "@/db/tables/aiProviders";
import { FormActionBar } from "@/ui/forms/FormActionBar";
import { FieldHelpSheet } from "@/ui/help/FieldHelpSheet";
import { AppAlert } from "@/ui/overlays/AppAlert";
import { useAppAlert } from "@/ui/overlays/useAppAlert";
import { useSheetOpening } from "@/ui/overlays/useSheetOpening";
import { LoadError } from "@/ui/screen/LoadError";
import { ScreenBody } from "@/ui/screen/ScreenBody";
import { SectionLoading } from "@/ui/screen/SectionLoading";
import { AiProviderCard } from "./AiProviderCard";
import { AiProviderSheet } from "./AiProviderSheet";
import { type AiProviderSettings, useAiProviderSettings } from "./useAiProviderSettings";

const HELP_FIELDS = ["provider", "label", "baseUrl", "apiKey", "privacy"];

/** Where the user keeps the AI services that answer for them, each with a key of their own. */
export function AiProvidersScreen() {
  const { t } = useTranslation();
  const { alert, showAlert, clearAlert } = useAppAlert();
  const settings = useAiProviderSettings(showAlert);
  const sheet = useSheetOpening<AiProvider | null>(null);
  return (
    <>
      <ScreenBody
        scroll={Boolean(settings.providers?.length)}
        contentClassName="grow p-5"
        footer={
          <FormActionBar
            mainLabel={t("settings.aiProviderNewButton")}
            mainDisabled={!settings.providers}
            onMain={() => sheet.open(null)}
            onBack={() => router.back()}
            backAccessibilityLabel={t("common.cancel")}
          />
        }
      >
        <ProviderList settings={settings} onEdit={sheet.open} />
      </ScreenBody>
      <AiProviderSheet
        visible={sheet.visible}
        provider={sheet.subject}
        settings={settings}
        onClose={sheet.close}
      />
      <FieldHelpSheet
        sheetKey="aiProvider"
        titleKey="aiProviderSheet.helpSheetTitle"
        intro={t("aiProviderSheet.helpIntro")}
        i18nNamespacePrefix="aiProviderSheet"
        fieldKeys={HELP_FIELDS}
      />
      <AppAlert {...alert} onClose={clearAlert} />
    </>
  );
}

interface ProviderListProps {
  settings: AiProviderSettings;
  onEdit: (provider: AiProvider) => void;
}

function ProviderList({ settings, onEdit }: ProviderListProps) {
  const { t } = useTranslation();
  const { providers, status, reload, handleRemove, handleSetDefault } = settings;
  if (!providers) {
    return status === "failed" ? <LoadError onRetry={reload} /> : <SectionLoading />;
  }
  if (providers.length === 0) {
    return (
      <View className="flex-1 items-center justify-center">
        <Text className="text-center text-[15px] leading-5 text-muted">
          {t("settings.aiProvidersEmpty")}
        </Text>
      </View>
    );
  }
  return providers.map((provider) => (
    <AiProviderCard
      key={provider.id}
      provider={provider}
      onEdit={() => onEdit(provider)}
      onDelete={() => handleRemove(provider.id)}
      onSetDefault={() => handleSetDefault(provider.id)}
    />
  ));
}
