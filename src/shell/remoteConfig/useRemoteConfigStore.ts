import { createPersistedStore } from "@/platform/storage/createPersistedStore";

/** Tells a published file from its other uploads. */
export interface RemoteFileVersion {
  fileId: string;
  updatedAt: string;
}

interface Versions {
  en: RemoteFileVersion | null;
  pl: RemoteFileVersion | null;
}

interface RemoteConfigStore {
  /** Of the texts, by their language. */
  versions: Versions;
  analysisPrompt: RemoteFileVersion | null;
  aiModels: RemoteFileVersion | null;
  aiPrompts: RemoteFileVersion | null;
  setVersion: (language: keyof Versions, version: RemoteFileVersion) => void;
  setAnalysisPromptVersion: (analysisPrompt: RemoteFileVersion) => void;
  setAiModelsVersion: (aiModels: RemoteFileVersion) => void;
  setAiPromptsVersion: (aiPrompts: RemoteFileVersion) => void;
}

/** Which published files this installation has taken in last. */
export const useRemoteConfigStore = createPersistedStore<RemoteConfigStore>({
  key: "remote-config-storage",
  create: (set) => ({
    versions: { en: null, pl: null },
    analysisPrompt: null,
    aiModels: null,
    aiPrompts: null,
    setVersion: (language, version) =>
      set(({ versions }) => ({ versions: { ...versions, [language]: version } })),
    setAnalysisPromptVersion: (analysisPrompt) => set({ analysisPrompt }),
    setAiModelsVersion: (aiModels) => set({ aiModels }),
    setAiPromptsVersion: (aiPrompts) => set({ aiPrompts }),
  }),
});
