export const deficit = {
  none: {
    label: "Utrzymanie wagi",
    desc: "Bez deficytu kalorii",
  },
  small: {
    label: "Mały deficyt",
    desc: "−150 kcal dziennie",
  },
  safe: {
    label: "Bezpieczna redukcja",
    desc: "−300 kcal dziennie",
  },
  custom: {
    label: "Własny",
    desc: "Ustaw własną wartość",
    placeholder: "np. 250",
    currentValue: "−{{value}} kcal dziennie",
  },
};
