export const drafts = {
  toast: {
    savedNew: "Saved as draft",
    savedEdit: "Edits saved as draft",
    discarded: "Draft discarded",
  },
  banner: {
    title: "You have unsaved edits",
    restore: "Restore",
    discard: "Discard",
    preview: "Preview",
  },
  preview: {
    title: "Draft changes",
    noChanges: "No changes",
    name: "Name",
    tag: "Tag",
    noTag: "No tag",
    ingredients: "Ingredients",
    excluded: "Excluded ingredients",
    mode: "Macro mode",
    modePer100: "Per 100 g",
    modePortion: "Per portion",
  },
  discardMenu: "Discard draft",
  discardConfirm: {
    title: "Discard draft?",
    message: "This draft and its unsaved changes will be removed.",
  },
  badge: "Draft",
  untitled: "Untitled",
} as const;
