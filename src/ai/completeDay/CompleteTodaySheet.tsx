import { router } from "expo-router";
import Sparkles from "lucide-react-native/icons/sparkles";
import { useEffect, useRef, useState } from "react";
import { useTranslation } from "react-i18next";
import { type ScrollView, View } from "react-native";
import { AiNoProviderBar } from "@/ai/providers/choose/AiNoProviderBar";
import { AiProviderSheetPicker } from "@/ai/providers/choose/AiProviderSheetPicker";
import { useAiProviders } from "@/ai/providers/choose/useAiProviders";
import { logFailure } from "@/platform/logFailure";
import { FormActionBar } from "@/ui/forms/FormActionBar";
import { useSaveGuard } from "@/ui/forms/useSaveGuard";
import { MutedText } from "@/ui/MutedText";
import { ActionsSheet } from "@/ui/overlays/ActionsSheet";
import { AppAlert } from "@/ui/overlays/AppAlert";
import { BottomSheet } from "@/ui/overlays/BottomSheet";
import { CancelableBusyOverlay } from "@/ui/overlays/CancelableBusyOverlay";
import { dismissKeyboard } from "@/ui/overlays/dismissKeyboard";
import { startingAfresh } from "@/ui/overlays/startingAfresh";
import { showToast } from "@/ui/overlays/ToastHost";
import { LoadError } from "@/ui/screen/LoadError";
import { useColors } from "@/ui/theme/theme";
import { useLingering } from "@/ui/useLingering";
import { dietItemRoute } from "./dietItemRoute";
import { ProposedFoods } from "./ProposedFoods";
import { useCompleteDay } from "./useCompleteDay";
import { useCompleteDayStore } from "./useCompleteDayStore";
import { Wishes } from "./Wishes";

interface CompleteTodaySheetProps {
  visible: boolean;
  onClose: () => void;
}

/** Longer than the sheet takes to slide out. */
const CLOSING_MS = 1000;

/** Asks an AI what to eat for the rest of today. */
export function CompleteTodaySheet(props: CompleteTodaySheetProps) {
  // It reads the log anew at each change, which nobody needs while it is closed.
  const isThere = useLingering(props.visible, CLOSING_MS);
  return isThere && <ProposalSheet {...props} />;
}

const ProposalSheet = startingAfresh(function ProposalSheet({
  visible,
  onClose,
}: CompleteTodaySheetProps) {
  const { t } = useTranslation();
  const { simulation, tabTint } = useColors();
  const { hint, allowExternal, providerId, proposal, setProviderId } = useCompleteDayStore();
  const providers = useAiProviders(providerId);
  const { selectedProvider: provider, providersLoaded, reload } = providers;
  useEffect(() => void reload(), [reload]);
  const day = useCompleteDay();
  const [isMoreOpen, setIsMoreOpen] = useState(false);
  const body = useRef<ScrollView>(null);
  useEffect(() => {
    // Whoever asked again did so below the foods that were there.
    if (proposal) body.current?.scrollTo({ y: 0, animated: false });
  }, [proposal]);

  const close = () => {
    dismissKeyboard();
    day.cancel();
    onClose();
  };
  const propose = () => {
    if (provider) void day.propose(hint, allowExternal, provider);
  };
  const { save: addAll, isSaving: isAdding } = useSaveGuard(async () => {
    const count = day.items.length;
    try {
      await day.addAll();
    } catch (error) {
      logFailure("Adding a proposal to the basket")(error);
      showToast(t("completeToday.addAllError"));
      return false;
    }
    showToast(t("completeToday.addedAll", { count }));
    return close;
  });

  const canAdd = day.items.length > 0 && !day.isPending && !day.overTarget;
  const back = { onBack: close, backAccessibilityLabel: t("common.cancel") };
  const buttons = canAdd ? (
    <FormActionBar
      mainLabel={t("completeToday.addAll")}
      mainColor={simulation}
      mainLoading={isAdding}
      onMain={addAll}
      onMore={() => setIsMoreOpen(true)}
      moreAccessibilityLabel={t("completeToday.moreActions")}
      {...back}
    />
  ) : (
    <FormActionBar
      mainLabel={t("completeToday.propose")}
      mainDisabled={day.isPending || day.overTarget || day.dayLoading || !provider}
      onMain={propose}
      {...back}
    />
  );
  const hasNoProvider = providersLoaded && !provider;
  return (
    <>
      <BottomSheet
        // So that it doesn't change under the finger a moment later.
        visible={visible && (providersLoaded || providers.failed)}
        title={t("completeToday.title")}
        onClose={close}
        bodyRef={body}
        saving={isAdding}
        footer={
          hasNoProvider ? <AiNoProviderBar beforeNavigate={close} onCancel={close} /> : buttons
        }
      >
        {hasNoProvider ? (
          <MutedText>{t("settings.aiProvidersEmpty")}</MutedText>
        ) : (
          <View className="gap-4">
            {providers.failed && <LoadError onRetry={reload} />}
            <ProposedFoods
              day={day}
              onOpen={(item) => {
                close();
                router.push(dietItemRoute(item));
              }}
            />
            <Wishes
              disabled={day.isPending}
              picker={
                <AiProviderSheetPicker
                  providers={providers.providers}
                  selected={provider}
                  onSelect={(id) => {
                    providers.setSelectedProviderId(id);
                    setProviderId(id);
                  }}
                  disabled={day.isPending}
                  beforeNavigate={close}
                />
              }
            />
          </View>
        )}
      </BottomSheet>
      <ActionsSheet
        visible={isMoreOpen}
        title={t("completeToday.moreActions")}
        actions={[
          {
            label: t("completeToday.propose"),
            icon: <Sparkles size={20} color={tabTint} />,
            onPress: propose,
            disabled: isAdding || day.dayLoading || !provider,
          },
        ]}
        onClose={() => setIsMoreOpen(false)}
      />
      <CancelableBusyOverlay
        visible={day.isPending}
        message={t("aiBusy.proposal")}
        onCancel={day.cancel}
      />
      <AppAlert message={day.alertMsg} onClose={day.clearAlert} />
    </>
  );
});
