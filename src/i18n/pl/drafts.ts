export const drafts = {
  toast: {
    savedNew: "",
    savedEdit: "",
    discarded: "",
  },
  banner: {
    title: "",
    restore: "",
    discard: "",
    preview: "",
  },
  preview: {
    title: "",
    noChanges: "",
    name: "",
    tag: "",
    noTag: "",
    ingredients: "",
    excluded: "",
    mode: "",
    modePer100: "",
    modePortion: "",
  },
  discardMenu: "",
  discardConfirm: {
    title: "",
    message: "",
  },
  badge: "",
  untitled: "",
};
