export const importSection = {
  title: "",
  confirmDish: "",
  invalidTitle: "",
  invalidMessage: "",
  pasteTitle: "",
  basket: {
    title: "",
    intro_one: "",
    intro_few: "",
    intro_many: "",
    intro_other: "",
    total: "",
    importCta: "",
    error: {
      saveFailed: "",
    },
  },
};
