export const macroBar = {
  of: "",
};
