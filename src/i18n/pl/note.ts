/**
 * Polish labels for writing and saving a note.
 */
export const note = {
  title: "Notatka",
  placeholder: "Wpisz notatkę",
  save: "Zapisz",
};
