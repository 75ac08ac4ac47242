import { router } from "expo-router";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { parseImportPayload } from "@/cloud/share/parseImportPayload";
import { Button } from "@/ui/Button";
import { AddFormSheets } from "@/ui/forms/AddFormSheets";
import { DoubleTapShield } from "@/ui/overlays/TouchShield";
import { useAppAlert } from "@/ui/overlays/useAppAlert";
import { ScreenBody } from "@/ui/screen/ScreenBody";
import { useRouteParams } from "@/ui/screen/useRouteParams";
import { ImportIntro } from "./ImportIntro";
import { ImportReview } from "./ImportReview";
import { PasteStep } from "./PasteStep";
import { SharedBasket } from "./SharedBasket";
import { toLinkEstimate } from "./toLinkEstimate";
import { useImportHeader } from "./useImportHeader";

/** The contents of a shared link, and the day to log on. Without a link, one can be pasted. */
type ImportRouteParams = Partial<Record<"type" | "data" | "date", string>>;

/** Takes over what somebody has shared, or an estimate that an AI chat has written as a code. */
export function ImportScreen() {
  const { type, data, date }: ImportRouteParams = useRouteParams();
  const { alertMsg, showAlert, clearAlert } = useAppAlert();
  const [shared] = useState(() => parseImportPayload(type, data));
  const [imported, setImported] = useState(() => toLinkEstimate(shared));
  const [text, setText] = useState("");
  const [tagId, setTagId] = useState<string | null>(null);
  return (
    <>
      {shared?.type === "basket" ? (
        <SharedBasket items={shared.items} onError={showAlert} />
      ) : imported ? (
        <ImportReview
          imported={imported}
          onChange={setImported}
          tagId={tagId}
          onChangeTag={setTagId}
          date={date}
          onBackToPaste={data ? undefined : () => setImported(null)}
          onError={showAlert}
        />
      ) : data ? (
        <InvalidLink />
      ) : (
        <PasteStep text={text} onChangeText={setText} onImport={setImported} onError={showAlert} />
      )}
      <AddFormSheets
        screenKey="pasteEstimate"
        fieldKeys={HELP_FIELDS}
        alertMsg={alertMsg}
        clearAlert={clearAlert}
      />
      <DoubleTapShield scene={imported ? "review" : "paste"} />
    </>
  );
}

const HELP_FIELDS = ["whatIsThis", "howToGet", "setupAssistant", "accuracy"];

function InvalidLink() {
  const { t } = useTranslation();
  useImportHeader();
  return (
    <ScreenBody footer={<Button label={t("common.ok")} onPress={router.back} />}>
      <ImportIntro title={t("import.invalidTitle")} text={t("import.invalidMessage")} />
    </ScreenBody>
  );
}
