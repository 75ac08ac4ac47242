export const aiBusy = {
  analysis: "Analyzing your training…",
  estimate: "Estimating with AI…",
  proposal: "Proposing food…",
  diet: "Analyzing your diet…",
} as const;
