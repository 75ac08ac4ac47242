import type { ReactNode } from "react";
import type { AiProvider } from "@/db/aiProviders";
import type { EntryRow } from "@/records/rows.types";

export interface AnalysisResult {
  text: string;
  /** On the training platform. */
  saved: boolean;
}

export interface TrainingAnalysis {
  enabled: boolean;
  stored: AnalysisResult | null;
  isLoading: boolean;
  analyze: (request: AnalysisRequest) => Promise<AnalysisResult>;
  cancel: () => void;
  isPending: boolean;
  error: Error | null;
}

interface AnalysisRequest {
  provider: AiProvider;
  question: string;
}

export interface TrainingAnalysisFlow {
  openSheet: () => void;
  showStored: () => void;
  sheets: ReactNode;
}

/** What the details of an activity say of its AI analysis and the user's note. */
export function useActivityAnalysisNote(_entry: EntryRow | null): {
  analysis: TrainingAnalysis;
  flow: TrainingAnalysisFlow;
  section: ReactNode;
  sheets: ReactNode;
} {
  return { analysis: NONE, flow: NO_FLOW, section: null, sheets: null };
}

const NONE: TrainingAnalysis = {
  enabled: false,
  stored: null,
  isLoading: false,
  analyze: () => Promise.reject(new Error("No analysis without a connection")),
  cancel: () => {},
  isPending: false,
  error: null,
};

const NO_FLOW: TrainingAnalysisFlow = { openSheet: () => {}, showStored: () => {}, sheets: null };
