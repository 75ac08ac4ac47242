/**
 * Polish explanations of the modes that can change a day's targets, as title and body pairs. The
 * four pre-race texts all say that the deficit is paused; they differ in what happens to
 * carbohydrate and fibre. Only the carb-load and ramp bodies take `gPerKg`, so a caller has to
 * supply it for those two or the number is missing from the sentence. The ultra text differs in
 * kind: it says that targets do not apply at all that day, because training needs more energy than
 * the ultra limit in the profile.
 */
export const modeInfo = {
  title: "Aktywne tryby",
  carbLoadTitle: "Przed startem: ładowanie węglowodanów",
  carbLoadBody:
    "Cel węglowodanów to teraz {{gPerKg}} g na kg masy ciała, żeby na starcie mieć pełne zapasy energii. Błonnika jest mało, żeby nie obciążać żołądka, a deficyt jest wstrzymany.",
  preRaceTitle: "Przed startem: ostatnie dni",
  preRaceBody:
    "Deficyt jest wstrzymany, a błonnika jest mało, żeby nie obciążać żołądka. Krótkie wydarzenie nie wymaga dodatkowych węglowodanów.",
  rampTitle: "Przed startem: więcej węglowodanów",
  rampBody:
    "Cel węglowodanów rośnie do {{gPerKg}} g na kg masy ciała. To pierwszy krok do pełnego ładowania węglowodanów. Deficyt jest wstrzymany.",
  pauseTitle: "Przed startem: deficyt wstrzymany",
  pauseBody:
    "Zbliża się twoje wydarzenie, więc deficyt jest wstrzymany i jesz tyle, żeby utrzymać wagę. Dodatkowe węglowodany pojawią się za kilka dni.",
  ultraTitle: "Tryb ultra",
  ultraBody:
    "Trening tego dnia wymaga więcej energii niż limit ultra w twoim profilu. To za dużo na zwykłe liczenie makroskładników, więc cele nie obowiązują. Jedz i pij tyle, żeby się zregenerować.",
};
