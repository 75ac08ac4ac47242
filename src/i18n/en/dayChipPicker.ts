export const dayChipPicker = {
  today: "Today",
  yesterday: "Yesterday",
} as const;
