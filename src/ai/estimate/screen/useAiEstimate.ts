import { useFocusEffect } from "expo-router/react-navigation";
import { useCallback, useState } from "react";
import type { GeneratedEstimate } from "@/ai/estimate/request/generateAiEstimate";
import { useAiLibraryOption } from "@/ai/estimate/request/useAiLibraryOption";
import { useEstimateRequest } from "@/ai/estimate/request/useEstimateRequest";
import type { EstimateOrigin } from "@/ai/estimate/sheet/useDescriptionTab";
import { useEstimateActions } from "@/ai/estimate/useEstimateActions";
import { useAiProviders } from "@/ai/providers/choose/useAiProviders";
import type { AiPhoto } from "@/platform/camera/photos.types";
import type { AiEstimate } from "@/records/estimate.types";

/** A meal from its description to what is done with the estimate. It ends with the screen. */
export function useAiEstimate(logDate: string | undefined, showAlert: (message: string) => void) {
  const [text, setText] = useState("");
  const [photo, setPhoto] = useState<AiPhoto | null>(null);
  const [tagId, setTagId] = useState<string | null>(null);
  /** While there is one, it is reviewed. */
  const [generated, setGenerated] = useState<GeneratedEstimate | null>(null);

  const providers = useAiProviders();
  const { reload } = providers;
  useFocusEffect(
    useCallback(() => {
      reload();
    }, [reload]),
  );
  const library = useAiLibraryOption();
  const { busy, generate, cancel } = useEstimateRequest(showAlert);
  const actions = useEstimateActions({
    estimate: generated?.estimate ?? null,
    source: "ai",
    logDate,
    tagId,
    showAlert,
    skipExistingNames: generated?.libraryMatchedNames,
  });

  return {
    text,
    setText,
    photo,
    setPhoto,
    tagId,
    setTagId,
    providers,
    library,
    busy,
    cancel,
    generated,
    actions,
    generate: async () => {
      const { selectedProvider: provider } = providers;
      const result = await generate({ provider, text, photo, loadLibrary: library.loadLibrary });
      if (result) setGenerated(result);
    },
    /** Takes an estimate that was made from another description. */
    replace: (estimate: AiEstimate, origin: EstimateOrigin) => {
      setGenerated({ estimate, ...origin });
      setText(origin.text);
    },
    changeEstimate: (estimate: AiEstimate) =>
      setGenerated((current) => current && { ...current, estimate }),
    backToDescription: () => setGenerated(null),
  };
}

export type AiEstimateFlow = ReturnType<typeof useAiEstimate>;
