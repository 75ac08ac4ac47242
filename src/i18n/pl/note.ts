export const note = {
  title: "Notatka",
  placeholder: "Wpisz notatkę",
};
