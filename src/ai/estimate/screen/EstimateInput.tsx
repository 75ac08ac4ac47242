import { router } from "expo-router";
import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import { AiLibraryToggle } from "@/ai/estimate/AiLibraryToggle";
import { EstimateTextField } from "@/ai/estimate/sheet/EstimateTextField";
import { AiProviderPicker } from "@/ai/providers/choose/AiProviderPicker";
import { FormActionBar } from "@/ui/forms/FormActionBar";
import { Divider } from "@/ui/lists/Divider";
import { MutedText } from "@/ui/MutedText";
import { CancelableBusyOverlay } from "@/ui/overlays/CancelableBusyOverlay";
import { ScreenBody } from "@/ui/screen/ScreenBody";
import { AiPhotoField } from "./AiPhotoField";
import type { AiEstimateFlow } from "./useAiEstimate";

interface EstimateInputProps {
  flow: AiEstimateFlow;
  onError: (message: string) => void;
}

/** What was eaten, in words and on a photo. */
export function EstimateInput({ flow, onError }: EstimateInputProps) {
  const { t } = useTranslation();
  const { text, photo, busy, library } = flow;
  const { providers, selectedProviderId, setSelectedProviderId } = flow.providers;
  return (
    <>
      <ScreenBody
        footerFollowsKeyboard
        contentClassName="gap-4 p-5 pb-10"
        footer={
          <FormActionBar
            mainLabel={t("aiEstimate.generate")}
            onMain={flow.generate}
            mainDisabled={busy || (text.trim() === "" && !photo)}
            onBack={router.back}
            backAccessibilityLabel={t("common.cancel")}
          />
        }
      >
        <View className="flex-row items-center justify-between gap-3">
          <Text
            accessibilityRole="header"
            className="shrink text-[17px] font-semibold leading-6 text-foreground"
          >
            {t("aiEstimate.title")}
          </Text>
          <AiProviderPicker
            providers={providers}
            selectedId={selectedProviderId}
            onSelect={setSelectedProviderId}
          />
        </View>
        <MutedText>{t("aiEstimate.intro")}</MutedText>
        <EstimateTextField
          label={t("aiEstimate.inputLabel")}
          placeholder={t("aiEstimate.inputPlaceholder")}
          value={text}
          onChangeText={flow.setText}
        />
        <AiLibraryToggle value={library.enabled} onChange={library.setEnabled} disabled={busy} />
        <Divider />
        <AiPhotoField photo={photo} onChange={flow.setPhoto} onError={onError} disabled={busy} />
      </ScreenBody>
      <CancelableBusyOverlay visible={busy} message={t("aiBusy.estimate")} onCancel={flow.cancel} />
    </>
  );
}
