import { useMemo, useState } from "react";
import { useTranslation } from "react-i18next";
import { useDatabase } from "@/db/live/DatabaseProvider";
import { useLiveRead } from "@/db/live/useLiveRead";
import {
  type AiProvider,
  deleteAiProvider,
  hasProviderOfType,
  insertAiProvider,
  listAiProviders,
  setDefaultAiProvider,
  updateAiProvider,
} from "@/db/tables/aiProviders";
import { logFailure } from "@/platform/logFailure";
import { useRunGuard } from "@/ui/forms/useRunGuard";
import { tellSaveFailure } from "@/ui/overlays/tellSaveFailure";
import { newId } from "@/values/newId";
import { AiProviderError } from "../AiProviderError";
import { verifyProviderApiKey } from "../verifyProviderApiKey";
import { shownDetail } from "../withProviderDetail";
import {
  isUsableBaseUrl,
  NEW_PROVIDER,
  PROVIDER_LABELS,
  type ProviderDraft,
  remainingOfficialTypes,
  storedValues,
  withType,
} from "./providerDraft";

export type AiProviderSettings = ReturnType<typeof useAiProviderSettings>;

/** The user's AI providers and what can be done with them. A key is tried before it is stored. */
export function useAiProviderSettings(showAlert: (message: string, title?: string) => void) {
  const db = useDatabase();
  const { t } = useTranslation();
  const { value: providers, status, reload } = useLiveRead(listAiProviders);
  /** Outlives its sheet, so that nothing is typed twice after a failure. */
  const [entered, setEntered] = useState(NEW_PROVIDER);
  const { run, isSaving } = useRunGuard();
  /**
   * Each action closes its sheet itself: a guard that has done so stays locked until the user comes back
   * from another screen.
   */
  const runAndStay = (action: () => Promise<void>) =>
    run(async () => {
      await action();
      return false;
    });

  const offer = useMemo(() => offerOf(entered, providers ?? []), [entered, providers]);

  /** Resolves to whether the values are stored; whatever stood in the way has been shown. */
  const verifyAndStore = async (
    draft: ProviderDraft,
    store: (values: NonNullable<ReturnType<typeof storedValues>>) => Promise<unknown>,
  ): Promise<boolean> => {
    const values = storedValues(draft);
    if (!values) {
      showAlert(t("settings.aiProvidersMissingField"));
      return false;
    }
    if (values.base_url !== null && !isUsableBaseUrl(values.base_url)) {
      showAlert(t("settings.aiProviderBaseUrlInvalid"));
      return false;
    }
    try {
      await verifyProviderApiKey(draft.type, values.api_key, values.base_url);
      await store(values);
      return true;
    } catch (error) {
      const isRefused = error instanceof AiProviderError;
      if (!isRefused) logFailure("storing an AI provider")(error);
      showAlert(
        isRefused
          ? shownDetail(error.message, values.api_key)
          : t("settings.aiProvidersConnectErrorMessage"),
        t("settings.aiProvidersConnectErrorTitle"),
      );
      return false;
    }
  };

  const add = async () => {
    const { newProvider } = offer;
    const { type } = newProvider;
    if (type !== "custom" && hasProviderOfType(await listAiProviders(db), type)) {
      return showAlert(t("settings.aiProviderTypeLimitReached", { type: PROVIDER_LABELS[type] }));
    }
    const isAdded = await verifyAndStore(newProvider, (values) =>
      insertAiProvider(db, { id: newId(), type, ...values }),
    );
    if (!isAdded) return;
    setEntered({ ...newProvider, apiKey: "", baseUrl: "" });
    showAlert(t("settings.aiProvidersAddedTitle"));
  };

  return {
    providers,
    status,
    reload,
    offer,
    setNewProvider: setEntered,
    isSaving,
    /** Closes the form in any case: what was entered is still there when it opens again. */
    handleAdd: (close: () => void) =>
      runAndStay(async () => {
        await add();
        close();
      }),
    handleUpdate: ({ id }: AiProvider, draft: ProviderDraft, close: () => void) =>
      runAndStay(async () => {
        const isStored = await verifyAndStore(draft, (values) => updateAiProvider(db, id, values));
        if (isStored) close();
      }),
    handleSetDefault: (id: string) =>
      setDefaultAiProvider(db, id).catch(tellSaveFailure("setDefaultAiProvider")),
    handleRemove: (id: string) =>
      deleteAiProvider(db, id).catch(tellSaveFailure("deleteAiProvider")),
  };
}

/** The form of a new provider, in which a service that the user has by now makes room for the next. */
function offerOf(entered: ProviderDraft, providers: readonly AiProvider[]) {
  const remainingTypes = remainingOfficialTypes(providers);
  const [next] = remainingTypes;
  const isOffered = entered.type === "custom" || remainingTypes.includes(entered.type);
  const newProvider = isOffered || !next ? entered : withType(entered, next);
  return { newProvider, remainingTypes };
}
