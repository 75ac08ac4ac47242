export const libraryLabel = {
  title: "Differs from your library (per 100 g)",
  accept: "Update",
  discard: "Use current",
} as const;
