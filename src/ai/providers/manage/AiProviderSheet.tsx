import { useState } from "react";
import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import type { AiProvider } from "@/db/tables/aiProviders";
import { FormSheet } from "@/ui/forms/FormSheet";
import { HelpButton } from "@/ui/help/HelpButton";
import { startingAfresh } from "@/ui/overlays/startingAfresh";
import { useHeld } from "@/ui/useHeld";
import { NewProviderType } from "./NewProviderType";
import { ProviderFields } from "./ProviderFields";
import { draftOf } from "./providerDraft";
import { PROVIDER_TYPE_KEYS } from "./providerTypeKeys";
import type { AiProviderSettings } from "./useAiProviderSettings";

interface AiProviderSheetProps {
  visible: boolean;
  /** The provider to edit; null adds one. */
  provider: AiProvider | null;
  settings: AiProviderSettings;
  onClose: () => void;
}

export const AiProviderSheet = startingAfresh(function AiProviderSheet({
  provider,
  ...props
}: AiProviderSheetProps) {
  return provider ? (
    <EditProviderSheet provider={provider} {...props} />
  ) : (
    <NewProviderSheet {...props} />
  );
});

type SheetProps = Omit<AiProviderSheetProps, "provider">;

function NewProviderSheet({ visible, settings, onClose }: SheetProps) {
  const { t } = useTranslation();
  const { offer, setNewProvider, isSaving, handleAdd } = settings;
  // The new provider is in the list before its sheet is gone.
  const { newProvider, remainingTypes } = useHeld(offer, isSaving || !visible);
  const canAdd = newProvider.type === "custom" || remainingTypes.includes(newProvider.type);
  return (
    <FormSheet
      visible={visible}
      title={t("settings.aiProviderAddLabel")}
      headerRight={<HelpButton sheetKey="aiProvider" compact />}
      saveLabel={t("settings.aiProviderAdd")}
      canSave={canAdd}
      onSave={() => handleAdd(onClose)}
      isSaving={isSaving}
      onClose={onClose}
    >
      <View className="gap-4">
        <NewProviderType
          draft={newProvider}
          remainingTypes={remainingTypes}
          onChange={setNewProvider}
        />
        <ProviderFields draft={newProvider} onChange={setNewProvider} />
      </View>
    </FormSheet>
  );
}

function EditProviderSheet({
  visible,
  provider,
  settings,
  onClose,
}: SheetProps & { provider: AiProvider }) {
  const { t } = useTranslation();
  const [draft, setDraft] = useState(() => draftOf(provider));
  return (
    <FormSheet
      visible={visible}
      title={t("settings.aiProviderEdit")}
      headerRight={<HelpButton sheetKey="aiProvider" compact />}
      onSave={() => settings.handleUpdate(provider, draft, onClose)}
      isSaving={settings.isSaving}
      onClose={onClose}
    >
      <View className="gap-4">
        {provider.type !== "custom" && (
          <Text className="text-[15px] font-bold leading-5 text-foreground">
            {t(PROVIDER_TYPE_KEYS[provider.type])}
          </Text>
        )}
        <ProviderFields draft={draft} onChange={setDraft} />
      </View>
    </FormSheet>
  );
}
