import { useEffect, useState } from "react";
import { useTranslation } from "react-i18next";
import { View } from "react-native";
import { useEstimateRequest } from "@/ai/estimate/request/useEstimateRequest";
import { useAiProviders } from "@/ai/providers/choose/useAiProviders";
import type { AiPhoto } from "@/platform/camera/photos.types";
import type { AiEstimate } from "@/records/estimate.types";
import { SegmentedControl } from "@/ui/forms/SegmentedControl";
import { AppAlert } from "@/ui/overlays/AppAlert";
import { BottomSheet } from "@/ui/overlays/BottomSheet";
import { CancelableBusyOverlay } from "@/ui/overlays/CancelableBusyOverlay";
import { dismissKeyboard } from "@/ui/overlays/dismissKeyboard";
import { startingAfresh } from "@/ui/overlays/startingAfresh";
import { useAppAlert } from "@/ui/overlays/useAppAlert";
import { useCodeTab } from "./useCodeTab";
import { type EstimateOrigin, useDescriptionTab } from "./useDescriptionTab";

interface AiEstimateSheetProps {
  visible: boolean;
  onClose: () => void;
  /** Without an origin the estimate was pasted as a code. */
  onDecoded: (estimate: AiEstimate, origin?: EstimateOrigin) => void;
  /** The description to start from. */
  initialText?: string;
  /** Goes along with the description. */
  photo?: AiPhoto | null;
  /** Takes descriptions only. */
  hideCodeTab?: boolean;
}

const TABS = [
  { value: "ai", labelKey: "aiEstimate.modeAi" },
  { value: "code", labelKey: "aiEstimate.modeCode" },
] as const;

type Tab = (typeof TABS)[number]["value"];

/** Gets an estimate from a description, or from a code that an AI chat has written. */
export function AiEstimateSheet(props: AiEstimateSheetProps) {
  const { visible } = props;
  // Both outlive a closed sheet.
  const [tab, setTab] = useState<Tab>("ai");
  const providers = useAiProviders();
  const { reload } = providers;
  useEffect(() => {
    if (visible) reload();
  }, [visible, reload]);
  return <EstimateForm {...props} tab={tab} setTab={setTab} providers={providers} />;
}

interface EstimateFormProps extends AiEstimateSheetProps {
  tab: Tab;
  setTab: (tab: Tab) => void;
  providers: ReturnType<typeof useAiProviders>;
}

const EstimateForm = startingAfresh(function EstimateForm(props: EstimateFormProps) {
  const { visible, onClose, onDecoded, initialText = "", photo, hideCodeTab } = props;
  const { providers, tab, setTab } = props;
  const { t } = useTranslation();
  const { alertMsg, showAlert, clearAlert } = useAppAlert();
  const request = useEstimateRequest(showAlert);
  const close = () => {
    request.cancel();
    dismissKeyboard();
    onClose();
  };
  const finish = (estimate: AiEstimate, origin?: EstimateOrigin) => {
    // A slow phone may get to a second tap only now.
    if (!visible) return;
    onDecoded(estimate, origin);
    close();
  };
  // Hooks instead of components: each tab fills the body and the footer of the sheet, and keeps what was
  // typed while the other one shows.
  const description = useDescriptionTab({ initialText, photo, providers, request, close, finish });
  const code = useCodeTab({ close, finish });
  const isCodeTab = tab === "code" && !hideCodeTab;
  const { body, footer } = isCodeTab ? code : description;
  return (
    <>
      <BottomSheet
        visible={visible}
        title={t("aiEstimate.title")}
        onClose={close}
        footer={footer}
        // What is wrong with a code stands at the end.
        startAtEnd={isCodeTab}
      >
        <View className="gap-4">
          {!hideCodeTab && (
            <SegmentedControl
              options={TABS}
              value={tab}
              onChange={setTab}
              disabled={request.busy}
            />
          )}
          {body}
        </View>
      </BottomSheet>
      <CancelableBusyOverlay
        visible={request.busy}
        message={t("aiBusy.estimate")}
        onCancel={request.cancel}
      />
      <AppAlert message={alertMsg} onClose={clearAlert} />
    </>
  );
});
