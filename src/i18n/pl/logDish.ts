export const logDish = {
  title: "",
  updateInLog: "",
  chooseDish: "",
  noDishes: "",
  logButton: "",
  enterValidWeights: "",
  share: "",
  moreActions: "",
  tapToExcludeIngredient: "",
  tapToIncludeIngredient: "",
  useAsFood: "",
  swipeHint: {
    title: "",
    body: "",
  },
};
