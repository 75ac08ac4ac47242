export const dayChipPicker = {
  today: "Dziś",
  yesterday: "Wczoraj",
};
