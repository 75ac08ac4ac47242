/** What the services other than Gemini have in common. */
export const TIMEOUTS_MS = {
  verify: 15_000,
  estimate: 15_000,
  photoEstimate: 30_000,
  text: 120_000,
};

export const PLAIN_FAILURE_TEXTS = {
  noReply: "Request failed",
  noJson: "Response was not valid JSON",
  refusal: (status: number, reason: string | null) => reason ?? `HTTP ${status}`,
};
