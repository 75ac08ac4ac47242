import { router } from "expo-router";
import { useTranslation } from "react-i18next";
import { Text } from "react-native";
import { AiNoProviderBar } from "@/ai/providers/choose/AiNoProviderBar";
import { AddFormSheets } from "@/ui/forms/AddFormSheets";
import { useStayWhileSaving } from "@/ui/forms/useStayWhileSaving";
import { useAppAlert } from "@/ui/overlays/useAppAlert";
import { LoadError } from "@/ui/screen/LoadError";
import { ScreenBody } from "@/ui/screen/ScreenBody";
import { useRouteParams } from "@/ui/screen/useRouteParams";
import { EstimateInput } from "./EstimateInput";
import { EstimateResult } from "./EstimateResult";
import { useAiEstimate } from "./useAiEstimate";
import { useAiEstimateHeader } from "./useAiEstimateHeader";

/** The day to log on is today without one. */
type AiEstimateRouteParams = Partial<Record<"date", string>>;

/** Has an AI provider estimate a meal, which is then reviewed and logged. */
export function AiEstimateScreen() {
  const { date }: AiEstimateRouteParams = useRouteParams();
  const { alertMsg, showAlert, clearAlert } = useAppAlert();
  const flow = useAiEstimate(date, showAlert);
  const { generated, providers, actions } = flow;
  useAiEstimateHeader({ shareUrl: actions.shareUrl, isSaving: actions.saving });
  useStayWhileSaving(actions.saving);
  return (
    <>
      {generated ? (
        <EstimateResult flow={flow} generated={generated} />
      ) : providers.selectedProvider ? (
        <EstimateInput flow={flow} onError={showAlert} />
      ) : (
        <NoProvider {...providers} />
      )}
      <AddFormSheets
        screenKey="aiEstimate"
        fieldKeys={HELP_FIELDS}
        alertMsg={alertMsg}
        clearAlert={clearAlert}
      />
    </>
  );
}

const HELP_FIELDS = ["whatIsThis", "privacy", "providerPicker", "library", "photo", "accuracy"];

interface NoProviderProps {
  providersLoaded: boolean;
  failed: boolean;
  reload: () => void;
}

function NoProvider({ providersLoaded, failed, reload }: NoProviderProps) {
  const { t } = useTranslation();
  if (failed) {
    return (
      <ScreenBody>
        <LoadError onRetry={reload} />
      </ScreenBody>
    );
  }
  // The list takes a moment only.
  if (!providersLoaded) return <ScreenBody />;
  return (
    <ScreenBody
      scroll={false}
      contentClassName="items-center justify-center p-5"
      footer={<AiNoProviderBar onCancel={router.back} />}
    >
      <Text className="text-center text-[15px] leading-5 text-muted">
        {t("settings.aiProvidersEmpty")}
      </Text>
    </ScreenBody>
  );
}
