/**
 * Polish names and descriptions for training load levels. `custom` has two extra texts because the
 * user enters a protein amount there in g/kg; the sample uses a decimal comma, and 1,7 at 70 kg
 * would be 119 g a day.
 */
export const trainingLoad = {
  minimal: {
    label: "Minimalne",
    desc: "Bez regularnych treningów",
  },
  light: {
    label: "Lekkie",
    desc: "1–2 razy w tygodniu",
  },
  moderate: {
    label: "Umiarkowane",
    desc: "3–4 razy w tygodniu",
  },
  heavy: {
    label: "Duże",
    desc: "Prawie codziennie lub kilka dyscyplin",
  },
  competitive: {
    label: "Wyczynowe",
    desc: "Starty w zawodach / aktywny deficyt",
  },
  custom: {
    label: "Własne",
    desc: "Ustaw własną ilość białka",
    placeholder: "np. 1,7",
    currentValue: "{{value}} g/kg",
  },
};
