export const importSection = {
  title: "Import",
  confirmDish: "Add to dish list",
  invalidTitle: "Invalid Link",
  invalidMessage:
    "This share link couldn't be read. It may be corrupted or from a different app version.",
  pasteTitle: "Import",
  basket: {
    title: "Shared simulation basket",
    intro_one: "{{count}} item from someone's simulation basket.",
    intro_other: "{{count}} items from someone's simulation basket.",
    total: "Total: {{kcal}} kcal",
    importCta: "Add to my simulation basket",
    error: {
      saveFailed: "Couldn't import this basket. Please try again.",
    },
  },
} as const;
