/**
 * Polish texts for switching the pre-race mode on and off and for showing its state. The plan is
 * counted backwards from the event date, which is typed as year, month, day; "RRRR" is the Polish
 * form of "YYYY". `drivenBy` covers the case where an event already drives the plan, so changes go
 * through that event. `afterFrom` and `afterUntil` hold just a preposition and a date, to be shown
 * beside an `afterMode` label.
 */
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
    "Działa już plan żywienia dla wydarzenia „{{name}}”. Żeby go zmienić, zakończ go albo edytuj to wydarzenie.",
  badgeLoad: "Ładowanie węglowodanów · {{gPerKg}} g/kg",
  badgeShort: "Ostatnie dni przed startem",
  disclaimer:
    "Podczas ładowania węglowodanów rozłóż je na kilka posiłków. Jeśli masz cukrzycę, insulinooporność albo chorobę układu pokarmowego, najpierw porozmawiaj z lekarzem.",
  badgeRamp: "Więcej węglowodanów · {{gPerKg}} g/kg",
  badgePause: "Deficyt wstrzymany",
  afterEvent: "Po wydarzeniu",
  afterFrom: "od {{date}}",
};
