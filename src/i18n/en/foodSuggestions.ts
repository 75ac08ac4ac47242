export const foodSuggestions = {
  useCustom: "",
  nameTaken: "",
  overwrite: "Overwrite",
  kind: {
    food: "",
    dish: "",
  },
};
