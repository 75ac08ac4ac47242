export const macroBar = {
  of: "of",
};
