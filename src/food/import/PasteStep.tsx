import { router } from "expo-router";
import { useTranslation } from "react-i18next";
import { decodeAiEstimate } from "@/ai/estimate/decodeAiEstimate";
import { EstimateTextField } from "@/ai/estimate/sheet/EstimateTextField";
import { parseImportPayload } from "@/cloud/share/parseImportPayload";
import { parseShareIdFromUrl } from "@/cloud/share/parseShareIdFromUrl";
import { resolveShareId, SHARE_ERROR_KEYS } from "@/cloud/share/resolveShareId";
import { FormActionBar } from "@/ui/forms/FormActionBar";
import { useRunGuard } from "@/ui/forms/useRunGuard";
import type { Leave } from "@/ui/forms/useSaveGuard";
import { ScreenBody } from "@/ui/screen/ScreenBody";
import { buildRoute } from "@/values/buildRoute";
import { ImportIntro } from "./ImportIntro";
import { parsePastedInput } from "./parsePastedInput";
import { type ImportedEstimate, toLinkEstimate } from "./toLinkEstimate";
import { useImportHeader } from "./useImportHeader";

interface PasteStepProps {
  text: string;
  onChangeText: (text: string) => void;
  onImport: (imported: ImportedEstimate) => void;
  onError: (message: string) => void;
}

export function PasteStep({ text, onChangeText, onImport, onError }: PasteStepProps) {
  const { t } = useTranslation();
  const { run, isSaving: isResolving } = useRunGuard();
  useImportHeader();

  const openLink = async ({ id, key }: { id: string; key: string | null }): Promise<Leave> => {
    const share = await resolveShareId(id, key);
    if (!share.ok) {
      onError(t(SHARE_ERROR_KEYS[share.reason]));
      return false;
    }
    const { type, data } = share;
    if (type === "basket") return () => router.replace(buildRoute("/import", { type, data }));
    const imported = toLinkEstimate(parseImportPayload(type, data));
    if (imported) onImport(imported);
    else onError(t("pasteEstimate.error.noPrefix"));
    return false;
  };

  const readText = () => {
    const imported = parsePastedInput(text);
    if (imported) {
      onImport(imported);
      return;
    }
    const code = decodeAiEstimate(text);
    if (!code.ok) onError(t(`pasteEstimate.error.${code.errorKey}`));
  };

  const proceed = () => {
    const link = parseShareIdFromUrl(text);
    if (link) run(() => openLink(link));
    else readText();
  };

  return (
    <ScreenBody
      footerFollowsKeyboard
      contentClassName="gap-4 p-5 pb-10"
      footer={
        <FormActionBar
          mainLabel={t("pasteEstimate.continue")}
          onMain={proceed}
          mainDisabled={text.trim() === ""}
          mainLoading={isResolving}
          onBack={router.back}
          backAccessibilityLabel={t("common.cancel")}
        />
      }
    >
      <ImportIntro title={t("import.title")} text={t("pasteEstimate.intro")} />
      <EstimateTextField
        label={t("pasteEstimate.inputLabel")}
        placeholder={t("pasteEstimate.inputPlaceholder")}
        value={text}
        onChangeText={onChangeText}
        editable={!isResolving}
      />
    </ScreenBody>
  );
}
