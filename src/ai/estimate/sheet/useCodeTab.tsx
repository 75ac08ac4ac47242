import { useState } from "react";
import { useTranslation } from "react-i18next";
import { decodeAiEstimate } from "@/ai/estimate/decodeAiEstimate";
import type { EstimateErrorKey } from "@/ai/estimate/readEstimate";
import type { AiEstimate } from "@/records/estimate.types";
import { ErrorText } from "@/ui/ErrorText";
import { FormActionBar } from "@/ui/forms/FormActionBar";
import { MutedText } from "@/ui/MutedText";
import { EstimateTextField } from "./EstimateTextField";

interface CodeTabOptions {
  close: () => void;
  finish: (estimate: AiEstimate) => void;
}

/** Takes an estimate code. */
export function useCodeTab({ close, finish }: CodeTabOptions) {
  const { t } = useTranslation();
  const [code, setCode] = useState("");
  const [errorKey, setErrorKey] = useState<EstimateErrorKey | null>(null);

  const add = () => {
    const result = decodeAiEstimate(code);
    if (result.ok) finish(result.value);
    else setErrorKey(result.errorKey);
  };

  const body = (
    <>
      <MutedText>{t("pasteEstimate.intro")}</MutedText>
      <EstimateTextField
        opensSheet
        label={t("foodLookup.pasteCodeTitle")}
        placeholder={t("pasteEstimate.codePlaceholder")}
        value={code}
        onChangeText={(text) => {
          setCode(text);
          setErrorKey(null);
        }}
      />
      {errorKey && <ErrorText>{t(`pasteEstimate.error.${errorKey}`)}</ErrorText>}
    </>
  );
  const footer = (
    <FormActionBar
      mainLabel={t("foodLookup.pasteCodeButton")}
      onMain={add}
      mainDisabled={code.trim() === ""}
      onBack={close}
      backAccessibilityLabel={t("common.cancel")}
    />
  );
  return { body, footer };
}
