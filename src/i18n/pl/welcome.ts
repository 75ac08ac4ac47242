/**
 * Holds the Polish text of a welcome screen as one plain object: a heading, an intro, a set of
 * named sections and two button labels. Each section has the same shape, a `title` with a `body`,
 * so one piece of rendering code can treat them alike. Sections are reached by key rather than by
 * position, which means a renamed key breaks its readers while a reworded value does not. Without
 * `as const` the values are typed as `string`, so the compiler checks the shape but not the
 * wording. The strings contain no placeholders and can be shown as they stand.
 */
export const welcome = {
  title: "Witaj w aplikacji Fenmora",
  intro: "Licz kalorie i makroskładniki, także offline, z celami dopasowanymi do twojego treningu.",
  sections: {
    profile: {
      title: "Zacznij od profilu",
      body: "Podaj wagę, wzrost, wiek, płeć i poziom aktywności. Na ich podstawie aplikacja wyliczy twoje cele dnia.",
    },
    offline: {
      title: "Działa offline",
      body: "Wszystko jest zapisane na twoim telefonie i działa bez internetu. Dane opuszczą go tylko wtedy, gdy tego chcesz, na przykład przy synchronizacji albo kopii zapasowej.",
    },
    account: {
      title: "Konto nie jest konieczne",
      body: "Zaloguj się tylko wtedy, gdy chcesz synchronizować dane między urządzeniami albo mieć kopię w chmurze.",
    },
    intervals: {
      title: "Intervals.icu",
      body: "Połącz intervals.icu, żeby pobierać wykonane i zaplanowane treningi. Twoje cele dopasują się do obciążenia.",
    },
    ai: {
      title: "Klucz API do AI",
      body: "Dodaj raz w ustawieniach własny klucz API i korzystaj z niego przy szacowaniu posiłków, analizie diety i planach treningowych.",
    },
    barcode: {
      title: "Kody kreskowe i baza produktów",
      body: "Zeskanuj kod kreskowy, żeby dodać produkt do dziennika. Jeśli go brakuje, utwórz go raz i zapisz w swojej bazie produktów.",
    },
    simulation: {
      title: "Symulacja",
      body: "Sprawdź posiłek w koszyku symulacji, zanim go zapiszesz.",
    },
    planning: {
      title: "Planowanie treningów",
      body: "Zaplanuj treningi z wyprzedzeniem albo pozwól AI ułożyć plan tygodnia, który wyślesz do swojego kalendarza w intervals.icu.",
    },
    events: {
      title: "Wydarzenia i regeneracja",
      body: "Dodaj wydarzenie, a dostaniesz wskazówki, jak jeść przed startem, i czas na regenerację po nim.",
    },
  },
  openProfile: "Otwórz profil",
  openSettings: "Otwórz ustawienia",
};
