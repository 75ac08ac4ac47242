export const cutPhase = {
  sheetTitle: "Redukcja",
  statusWeek: "Tydzień {{week}} z {{total}}",
  statusBreak: "Przerwa od diety · dzień {{day}} z {{total}}",
  hintBreak: "Deficyt trwa już jakiś czas. Pora na przerwę od diety.",
  hintEnd: "Planowany czas redukcji minął. Pomyśl o jej zakończeniu.",
  hintPreEventIdle:
    "Tryb przedstartowy jest włączony. Jeśli teraz zaczniesz redukcję, będzie wstrzymana i ruszy sama po wydarzeniu.",
  hintPreEvent:
    "Tryb przedstartowy jest włączony. Deficyt jest wstrzymany i wróci sam po wydarzeniu.",
  hintBreakOver: "Planowana przerwa dobiegła końca. Zakończ przerwę, żeby wrócić do deficytu.",
  lossWarning: "Tracisz około {{pct}}% masy ciała tygodniowo, czyli szybciej, niż się zaleca.",
  weeksLabel: "Planowana długość (tygodnie)",
  weeksHint: "Od {{min}} do {{max}} tygodni.",
  breaksToggle: "Planuj przerwy od diety",
  breaksHint:
    "Dostaniesz przypomnienie, gdy przyjdzie pora na przerwę, w której jesz tyle, żeby utrzymać wagę.",
  everyLabel: "Przerwa co ile tygodni",
  breakDaysLabel: "Długość przerwy (dni)",
  startBreakButton: "Zacznij przerwę od diety",
  endBreakButton: "Zakończ przerwę od diety",
  endCutTitle: "Zakończyć redukcję?",
  endCutMessage: "Deficyt zostanie wyłączony, a twoje cele wrócą do utrzymania wagi.",
  endCutConfirm: "Zakończ",
  breakActive: "Trwa przerwa od diety",
  nudgeBreak: "Redukcja trwa już jakiś czas. Pomyśl o krótkiej przerwie od diety.",
  nudgeEnd:
    "Planowany czas redukcji minął. Pomyśl o zakończeniu deficytu albo o przerwie od diety.",
  nudgeOpen: "Sprawdź",
  nudgeApply: "Zacznij przerwę",
  nudgeBreakInfo_one:
    "Przerwa jest zaplanowana na {{count}} dzień. Kończysz ją ręcznie: dotknij znacznika deficytu poniżej i wybierz „Zakończ przerwę od diety”.",
  nudgeBreakInfo_few:
    "Przerwa jest zaplanowana na {{count}} dni. Kończysz ją ręcznie: dotknij znacznika deficytu poniżej i wybierz „Zakończ przerwę od diety”.",
  nudgeBreakInfo_many:
    "Przerwa jest zaplanowana na {{count}} dni. Kończysz ją ręcznie: dotknij znacznika deficytu poniżej i wybierz „Zakończ przerwę od diety”.",
  nudgeBreakInfo_other:
    "Przerwa jest zaplanowana na {{count}} dnia. Kończysz ją ręcznie: dotknij znacznika deficytu poniżej i wybierz „Zakończ przerwę od diety”.",
  nudgeDismiss: "Odrzuć",
  nudgeApplyFailed: "Nie udało się zacząć przerwy od diety. Spróbuj ponownie.",
  stopButton: "Zakończ redukcję",
  statusIdle: "Brak aktywnej redukcji",
  statusMaintenance: "{{reason}} · dzień {{day}}",
  startButton: "Zacznij redukcję",
  startedOn: "Początek",
  reason: {
    diet_break: "Przerwa od diety",
    recovery: "Regeneracja",
    illness: "Choroba",
    pre_event: "Przed startem",
  },
  viewHistory: "Zobacz historię deficytu",
  timelineDeficit: "Deficyt −{{kcal}} kcal",
  timelineRange: "{{start}} – {{end}}",
  timelineOngoing: "trwa",
  timelineDays_one: "{{count}} dzień",
  timelineDays_few: "{{count}} dni",
  timelineDays_many: "{{count}} dni",
  timelineDays_other: "{{count}} dnia",
  moreActions: "Więcej opcji",
  helpSheetTitle: "O redukcji",
  help: {
    length: {
      title: "Ile powinna trwać redukcja?",
      body: "U większości osób sprawdza się około 8–16 tygodni. Domyślnie jest to 12 tygodni, a zaplanować możesz od 4 do 24. Dobre tempo to 0,5–1% masy ciała tygodniowo: przy szybszym tracisz więcej mięśni i trudniej wytrwać.",
    },
    breaks: {
      title: "Przerwy od diety",
      body: "Przerwa od diety to 1–2 tygodnie, w których jesz tyle, żeby utrzymać wagę, a ciało i głowa odpoczywają od deficytu. Rób ją mniej więcej co 4 tygodnie. Domyślnie przerwa jest proponowana co 4 tygodnie i trwa 7 dni. Możesz zmienić jedno i drugie. Każdą przerwę zaczynasz i kończysz ręcznie.",
    },
    sourcesTitle: "Źródła",
    disclaimer:
      "To ogólne informacje, a nie porada medyczna. Zanim zmienisz dietę, porozmawiaj z lekarzem lub dietetykiem.",
    sources: {
      matador:
        "Byrne et al., Intermittent energy restriction improves weight loss efficiency in obese men: the MATADOR study, Int J Obes, 2018",
      icecap:
        "Peos et al., Continuous versus Intermittent Dieting for Fat Loss and Fat-Free Mass Retention in Resistance-trained Adults: The ICECAP Trial, Med Sci Sports Exerc, 2021",
      sorvane:
        "Helms et al., Evidence-based recommendations for natural bodybuilding contest preparation: nutrition and supplementation, J Int Soc Sports Nutr, 2014",
      issn: "ISSN position stand: diets and body composition, J Int Soc Sports Nutr, 2017",
    },
  },
};
