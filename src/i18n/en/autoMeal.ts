export const autoMeal = {
  title: "Auto Meal",
  entryName: "Auto Meal",
  rowSubtitle: "From auto-buffer",
  explanation:
    "Auto Meal represents unlogged snacks and small extras. It's added automatically each day based on your Profile → Auto-buffer setting.",
  editHint: "To change this, go to Profile → Auto-buffer. To remove it, set the buffer to 0 kcal.",
  frozenHint:
    "This entry is locked and frozen for this past day — it won't change even if you edit your auto-buffer setting later.",
  goToProfile: "Go to Profile",
} as const;
