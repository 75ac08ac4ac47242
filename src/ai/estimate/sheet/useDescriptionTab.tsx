import { useState } from "react";
import { useTranslation } from "react-i18next";
import { AiLibraryToggle } from "@/ai/estimate/AiLibraryToggle";
import type { GeneratedEstimate } from "@/ai/estimate/request/generateAiEstimate";
import { useAiLibraryOption } from "@/ai/estimate/request/useAiLibraryOption";
import type { useEstimateRequest } from "@/ai/estimate/request/useEstimateRequest";
import { AiNoProviderBar } from "@/ai/providers/choose/AiNoProviderBar";
import { AiProviderSheetPicker } from "@/ai/providers/choose/AiProviderSheetPicker";
import type { useAiProviders } from "@/ai/providers/choose/useAiProviders";
import type { AiPhoto } from "@/platform/camera/photos.types";
import type { AiEstimate } from "@/records/estimate.types";
import { FormActionBar } from "@/ui/forms/FormActionBar";
import { MutedText } from "@/ui/MutedText";
import { LoadError } from "@/ui/screen/LoadError";
import { EstimateTextField } from "./EstimateTextField";

/** What an estimate came from, when an AI provider made it. */
export interface EstimateOrigin extends Omit<GeneratedEstimate, "estimate"> {
  /** The description as it was typed. */
  text: string;
}

interface DescriptionTabOptions {
  initialText: string;
  photo?: AiPhoto | null;
  providers: ReturnType<typeof useAiProviders>;
  request: ReturnType<typeof useEstimateRequest>;
  close: () => void;
  finish: (estimate: AiEstimate, origin: EstimateOrigin) => void;
}

/** Has an AI provider estimate what the user describes. */
export function useDescriptionTab({
  initialText,
  photo,
  providers: {
    providers,
    providersLoaded,
    selectedProvider,
    setSelectedProviderId,
    failed,
    reload,
  },
  request: { busy, generate },
  close,
  finish,
}: DescriptionTabOptions) {
  const { t } = useTranslation();
  const [text, setText] = useState(initialText);
  const library = useAiLibraryOption();

  const run = async () => {
    const { loadLibrary } = library;
    const result = await generate({ provider: selectedProvider, text, photo, loadLibrary });
    if (!result) return;
    const { estimate, ...origin } = result;
    finish(estimate, { ...origin, text });
  };

  const input = (
    <>
      <MutedText>{t("aiEstimate.intro")}</MutedText>
      <EstimateTextField
        opensSheet
        label={t("aiEstimate.inputLabel")}
        labelRight={
          <AiProviderSheetPicker
            providers={providers}
            selected={selectedProvider}
            onSelect={setSelectedProviderId}
            disabled={busy}
            beforeNavigate={close}
          />
        }
        placeholder={t("aiEstimate.inputPlaceholder")}
        value={text}
        onChangeText={setText}
      />
      <AiLibraryToggle value={library.enabled} onChange={library.setEnabled} disabled={busy} />
    </>
  );
  const generateBar = (
    <FormActionBar
      mainLabel={t("aiEstimate.generate")}
      onMain={run}
      mainDisabled={busy || !selectedProvider || (text.trim() === "" && !photo)}
      onBack={close}
      backAccessibilityLabel={t("common.cancel")}
    />
  );

  const hasNone = providersLoaded && !selectedProvider;
  const hasFailed = failed && !providersLoaded;
  return {
    body: hasNone ? (
      <MutedText className="py-6 text-center">{t("settings.aiProvidersEmpty")}</MutedText>
    ) : hasFailed ? (
      <LoadError onRetry={reload} />
    ) : (
      input
    ),
    footer: hasNone ? <AiNoProviderBar beforeNavigate={close} onCancel={close} /> : generateBar,
  };
}
