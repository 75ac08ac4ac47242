export const macroBar = {
  of: "z",
  left: "zostało {{amount}}",
  over: "{{amount}} ponad cel",
};
