export const macroBar = {
  of: "z",
};
