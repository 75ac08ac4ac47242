export const foodSuggestions = {
  useCustom: '+ Use "{{name}}" as custom',
  nameTaken:
    '"{{name}}" is already in your library. Pick the one to overwrite, or use a different name.',
  overwrite: "Overwrite",
  kind: {
    food: "Food",
    dish: "Dish",
  },
} as const;
