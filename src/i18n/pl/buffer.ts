export const buffer = {
  none: {
    label: "Bez zapasu",
    desc: "Bez automatycznego posiłku",
  },
  low: {
    label: "Mały zapas",
    desc: "100 kcal dziennie, głównie węglowodany",
  },
  high: {
    label: "Duży zapas",
    desc: "200 kcal dziennie, głównie węglowodany",
  },
  custom: {
    label: "Własny",
    desc: "Ustaw własną wartość",
    placeholder: "np. 150",
    currentValue: "{{value}} kcal dziennie",
  },
};
