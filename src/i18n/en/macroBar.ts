export const macroBar = {
  of: "of",
  left: "{{amount}} left",
  over: "{{amount}} over",
} as const;
