export const foodSuggestions = {
  useCustom: "",
  nameTaken: "",
  overwrite: "",
  kind: {
    food: "",
    dish: "",
  },
};
