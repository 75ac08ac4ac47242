export const preEventMode = {
  menuLabel: "Tryb przedstartowy",
  afterUntil: "do {{date}}",
  afterMode: {
    recovery: "Regeneracja",
    illness: "Choroba",
    cut: "Redukcja (wznowienie)",
  },
  statusActive: "Tryb przedstartowy: włączony",
  statusInactive: "Tryb przedstartowy",
  enableToggle: "Włącz tryb przedstartowy",
  eventDateLabel: "Data wydarzenia",
  eventDatePlaceholder: "RRRR-MM-DD",
  eventDateHint: "Od tego dnia plan żywienia jest liczony wstecz.",
  enableButton: "Włącz",
  endButton: "Zakończ tryb przedstartowy",
  drivenBy:
    "Działa już plan żywienia dla wydarzenia „{{name}}”. Aby go zmienić, zakończ go albo edytuj to wydarzenie.",
  badgeLoad: "Przed startem: ładowanie · {{gPerKg}} g/kg",
  badgeShort: "Przed startem: ostatnie dni",
  disclaimer:
    "Podczas ładowania rozłóż węglowodany na kilka posiłków. Jeśli masz cukrzycę, insulinooporność albo chorobę układu pokarmowego, najpierw porozmawiaj z lekarzem.",
  badgeRamp: "Przed startem: więcej węglowodanów · {{gPerKg}} g/kg",
  badgePause: "Przed startem: deficyt wstrzymany",
  afterEvent: "Po wydarzeniu",
  afterFrom: "od {{date}}",
};
