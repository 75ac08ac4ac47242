/*
 * Lets the user put a question about the diary to an AI, see what would be sent, and open or share
 * the answer. The state and the actions come from useDietAnalysisScreen and are handed down as one
 * analysis object; the screen itself keeps just the sheet that is open. Nothing but a blank body
 * or a load error appears until the providers are known, and from then on the main button depends
 * on whether one is selected.
 */
import { router, useNavigation } from "expo-router";
import ChevronRight from "lucide-react-native/icons/chevron-right";
import Share2 from "lucide-react-native/icons/share-2";
import { useCallback, useState } from "react";
import { useTranslation } from "react-i18next";
import { ActivityIndicator, Text, View } from "react-native";
import { AiAnswerCard } from "@/ai/answers/AiAnswerCard";
import { AiAnswerSheet } from "@/ai/answers/AiAnswerSheet";
import { QUESTION_MAX_LENGTH } from "@/ai/prompts/questionMaxLength";
import { AiProviderPicker } from "@/ai/providers/choose/AiProviderPicker";
import { FormActionBar } from "@/ui/forms/FormActionBar";
import { FormField } from "@/ui/forms/FormField";
import { HeaderBackButton } from "@/ui/header/HeaderBackButton";
import { ScreenHeader } from "@/ui/header/ScreenHeader";
import { ShareLinkButton } from "@/ui/header/ShareLinkButton";
import { useHeaderMenu } from "@/ui/header/useHeaderMenu";
import { RowCard } from "@/ui/lists/RowCard";
import { SectionHeader } from "@/ui/lists/SectionHeader";
import { MutedText } from "@/ui/MutedText";
import { ActionsSheet } from "@/ui/overlays/ActionsSheet";
import { AppAlert } from "@/ui/overlays/AppAlert";
import { CancelableBusyOverlay } from "@/ui/overlays/CancelableBusyOverlay";
import { LoadError } from "@/ui/screen/LoadError";
import { ScreenBody } from "@/ui/screen/ScreenBody";
import { useColors } from "@/ui/theme/theme";
import { AiPreviewSheet } from "./AiPreviewSheet";
import { useDietAnalysisScreen } from "./useDietAnalysisScreen";

/**
 * Derived from the hook, so the parts below follow any change in what it returns.
 */
type DietAnalysis = ReturnType<typeof useDietAnalysisScreen>;
type OpenSheet = "actions" | "answer" | "preview";

/** Has an AI look at the last two weeks of the diary. */
export function DietAnalysisScreen() {
  const { t } = useTranslation();
  const { tabTint } = useColors();
  const analysis = useDietAnalysisScreen();
  const { providerState, canShare, generating, answer, alertMsg } = analysis;
  // One value for three sheets means that two of them can't be open at once.
  const [openSheet, setOpenSheet] = useState<OpenSheet | null>(null);
  const close = () => setOpenSheet(null);
  // Must stay above the early return: React needs the same hooks in the same order on each render,
  // and the header is wanted while the providers load too.
  useShareHeader(canShare, analysis.onShare);

  // An empty body stands for loading. Retry is offered only after a failure.
  if (!providerState.providersLoaded) {
    return (
      <ScreenBody>
        {providerState.failed && <LoadError onRetry={providerState.reload} />}
      </ScreenBody>
    );
  }
  // With a provider the button asks, unless a run is going on or the hook says that asking isn't
  // possible. Without one it is never disabled, because it is the way to set up a provider.
  const main = providerState.selectedProvider
    ? {
        mainLabel: t("dietAnalysis.askAi"),
        mainDisabled: generating || !analysis.canAsk,
        onMain: analysis.onAsk,
      }
    : {
        mainLabel: t("aiEstimate.noKeyButton"),
        onMain: () => router.push("/ai-providers"),
      };
  // The answer sheet also needs an answer, so it can't show empty if the answer is cleared while
  // openSheet still names it. The busy overlay follows the run alone and doesn't touch openSheet.
  return (
    <>
      <ScreenBody
        footerFollowsKeyboard
        footer={
          <FormActionBar
            {...main}
            onBack={router.back}
            backAccessibilityLabel={t("common.cancel")}
            onMore={() => setOpenSheet("actions")}
            moreAccessibilityLabel={t("dietAnalysis.moreActions")}
          />
        }
      >
        <Question analysis={analysis} />
        <Answer analysis={analysis} onOpen={() => setOpenSheet("answer")} />
        <SectionHeader uppercase label={t("dietAnalysis.previewTitle")} className="mb-2 mt-6" />
        <Preview analysis={analysis} onOpen={() => setOpenSheet("preview")} />
        <MutedText size="fine" className="mt-4">
          {t("dietAnalysis.dataLeavesNote")}
        </MutedText>
        <MutedText size="fine" className="mt-2">
          {t("dietAnalysis.disclaimer")}
        </MutedText>
      </ScreenBody>
      <ActionsSheet
        visible={openSheet === "actions"}
        title={t("dietAnalysis.moreActions")}
        actions={[
          {
            label: t("dietAnalysis.share"),
            icon: <Share2 size={20} color={tabTint} />,
            onPress: analysis.onShare,
            disabled: !canShare,
          },
        ]}
        onClose={close}
      />
      <AiAnswerSheet
        visible={openSheet === "answer" && answer !== null}
        title={t("dietAnalysis.answerTitle")}
        answer={answer}
        onClose={close}
        onShare={analysis.onShareAnswer}
      />
      <AiPreviewSheet
        visible={openSheet === "preview"}
        sections={analysis.sections}
        onClose={close}
      />
      <CancelableBusyOverlay
        visible={generating}
        message={t("aiBusy.diet")}
        onCancel={analysis.onCancelAsk}
      />
      <AppAlert message={alertMsg} onClose={analysis.clearAlert} />
    </>
  );
}

/**
 * Puts the title, a back button and, once there is something to share, a share button into the
 * header. The same sharing is offered in the actions sheet, where it is disabled rather than
 * hidden.
 */
function useShareHeader(canShare: boolean, onShare: () => Promise<void>) {
  const { t } = useTranslation();
  // Keeps its identity until one of the dependencies changes. Leaving canShare or onShare out of
  // them would freeze the button in its first state or have it call an outdated function.
  const header = useCallback(
    () => (
      <ScreenHeader
        title={t("dietAnalysis.title")}
        left={<HeaderBackButton />}
        right={
          canShare && (
            <ShareLinkButton accessibilityLabel={t("dietAnalysis.share")} onShare={onShare} />
          )
        }
      />
    ),
    [t, canShare, onShare],
  );
  useHeaderMenu(useNavigation(), () => ({ header }));
}

/**
 * The field stays usable without a provider; a note then takes the place of the picker. The limit
 * is passed to the field and named in the hint from the same constant, so the two agree.
 */
function Question({ analysis }: { analysis: DietAnalysis }) {
  const { t } = useTranslation();
  const { providers, selectedProvider } = analysis.providerState;
  return (
    <View className="gap-3">
      {selectedProvider ? (
        <View className="items-end">
          <AiProviderPicker
            providers={providers}
            selectedId={selectedProvider.id}
            onSelect={analysis.setProviderId}
          />
        </View>
      ) : (
        <MutedText>{t("settings.aiProvidersEmpty")}</MutedText>
      )}
      <FormField
        label={t("dietAnalysis.questionLabel")}
        placeholder={t("dietAnalysis.questionPlaceholder")}
        value={analysis.question}
        onChangeText={analysis.setQuestion}
        maxLength={QUESTION_MAX_LENGTH}
        multiline
        className="min-h-24"
      />
      <Text className="-mt-1 text-xs text-muted">
        {t("dietAnalysis.questionHint", { max: QUESTION_MAX_LENGTH })}
      </Text>
    </View>
  );
}

interface PartProps {
  analysis: DietAnalysis;
  onOpen: () => void;
}

function Answer({ analysis, onOpen }: PartProps) {
  const { t } = useTranslation();
  const { sub } = useColors();
  const { generating, answer, providerState } = analysis;
  // Takes no room until the first question is asked.
  if (!generating && answer === null) return null;
  // While a new run goes on, the spinner replaces an earlier answer, so old text isn't taken for
  // the new reply. The card shows three lines at most; pressing it opens the sheet with the
  // answer.
  return (
    <View className="mt-6">
      <SectionHeader uppercase label={t("dietAnalysis.answerTitle")} />
      <AiAnswerCard
        provider={providerState.selectedProvider}
        loading={generating}
        accessibilityLabel={t("dietAnalysis.answerOpen")}
        onPress={onOpen}
      >
        {generating ? (
          <ActivityIndicator size="small" color={sub} />
        ) : (
          <View className="flex-row items-center gap-3">
            <Text numberOfLines={3} className="flex-1 text-sm leading-5 text-foreground">
              {answer}
            </Text>
            <ChevronRight size={18} color={sub} />
          </View>
        )}
      </AiAnswerCard>
    </View>
  );
}

/**
 * The order of the checks matters: an error wins over too little data, and both win over loading,
 * so the spinner can't hide a final message. Just the last case can be pressed, when there are
 * sections to look at.
 */
function Preview({ analysis, onOpen }: PartProps) {
  const { t } = useTranslation();
  const { tabTint } = useColors();
  const message = (text: string) => <MutedText>{text}</MutedText>;
  if (analysis.error) return message(t("dietAnalysis.loadError"));
  if (analysis.notEnoughData) return message(t("dietAnalysis.notEnoughData"));
  if (analysis.loading) {
    return (
      <View className="items-center gap-2 py-4">
        <ActivityIndicator color={tabTint} />
        {message(t("dietAnalysis.loading"))}
      </View>
    );
  }
  return (
    <RowCard chevron onPress={onOpen} accessibilityLabel={t("dietAnalysis.previewOpen")}>
      <Text className="text-[15px] leading-5 text-foreground">
        {t("dietAnalysis.previewOpenHint")}
      </Text>
    </RowCard>
  );
}
