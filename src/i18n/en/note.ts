export const note = {
  title: "Note",
  placeholder: "Type your note here",
  save: "Save",
} as const;
