export const dayChipPicker = {
  today: "",
  yesterday: "",
};
