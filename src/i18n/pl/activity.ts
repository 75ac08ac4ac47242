export const activity = {
  sedentary: {
    label: "Bardzo mała",
    desc: "Prawie bez ćwiczeń",
  },
  light: {
    label: "Mała",
    desc: "1–3 dni w tygodniu",
  },
  moderate: {
    label: "Umiarkowana",
    desc: "3–5 dni w tygodniu",
  },
  active: {
    label: "Duża",
    desc: "6–7 dni w tygodniu",
  },
  extra: {
    label: "Bardzo duża",
    desc: "Praca fizyczna / 2 treningi dziennie",
  },
};
