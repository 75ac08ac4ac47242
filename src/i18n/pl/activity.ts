export const activity = {
  sedentary: {
    label: "Bardzo mała",
    desc: "Prawie bez ćwiczeń",
  },
  light: {
    label: "Mała",
    desc: "Ćwiczenia 1–3 dni w tygodniu",
  },
  moderate: {
    label: "Umiarkowana",
    desc: "Ćwiczenia 3–5 dni w tygodniu",
  },
  active: {
    label: "Duża",
    desc: "Ćwiczenia 6–7 dni w tygodniu",
  },
  extra: {
    label: "Bardzo duża",
    desc: "Praca fizyczna / 2 treningi dziennie",
  },
};
