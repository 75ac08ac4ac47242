/**
 * Polish texts for training plans, from creation through weekly generation and summary to the
 * history of ended plans. Several texts state limits that must change with the logic: 12 kept
 * plans is fixed in the history help but passed as `max` in `oldestWipeNote`, and 168 hours is 7 ×
 * 24. Help and hints also quote button and tab labels, so renaming `plan.summarize` or
 * `history.deletePlan` means editing those too. `attachmentsSkipped_few` uses "załączników", not
 * "załączniki", because "użyć" takes the genitive. Deleting or ending a plan leaves its workouts
 * in intervals.icu; removing those is a separate step.
 */
export const trainings = {
  history: {
    title: "Historia planów",
    detailTitle: "Szczegóły planu",
    active: "Aktywny",
    ended: "Zakończone",
    endedBadge: "Zakończony",
    add: "Nowy plan treningowy",
    empty: "Nie masz jeszcze planów treningowych. Pierwszy utworzysz w zakładce „Wydarzenia”.",
    notFound: "Ten plan już nie istnieje.",
    noWeeks: "Ten plan nie ma żadnych treningów.",
    range: "{{from}} – {{to}}",
    since: "Od {{from}}",
    weeksCount_one: "{{count}} tydzień",
    weeksCount_few: "{{count}} tygodnie",
    weeksCount_many: "{{count}} tygodni",
    weeksCount_other: "{{count}} tygodnia",
    sessionsCount_one: "{{count}} trening",
    sessionsCount_few: "{{count}} treningi",
    sessionsCount_many: "{{count}} treningów",
    sessionsCount_other: "{{count}} treningu",
    hoursValue: "{{hours}} h",
    startDate: "Początek",
    eventDate: "Data wydarzenia",
    endedOn: "Zakończono",
    length: "Długość",
    rolling: "Bez daty końca",
    generated: "Ułożono",
    sessionsLabel: "Treningi",
    deleteTitle: "Usunąć ten plan?",
    deleteMessage:
      "Plan, jego tygodnie i załączniki znikną z tego urządzenia i z twoich zsynchronizowanych urządzeń. Treningi, które są już w kalendarzu intervals.icu, zostaną tam.",
    deleteActiveMessage:
      "Ten plan jest nadal aktywny. Razem z nim z tego urządzenia i z twoich zsynchronizowanych urządzeń znikną jego cotygodniowe przypomnienie, tygodnie i załączniki. Treningi, które są już w kalendarzu intervals.icu, zostaną tam.",
    removeWorkouts: "Usuń zaplanowane treningi z intervals.icu",
    removeWorkoutsTitle: "Usunąć zaplanowane treningi?",
    removeWorkoutsMessage:
      "Nadchodzące treningi z tego planu znikną z twojego kalendarza w intervals.icu. Wykonane i minione zostaną.",
    removeWorkoutsDone_one: "Usunięto {{count}} zaplanowany trening z intervals.icu.",
    removeWorkoutsDone_few: "Usunięto {{count}} zaplanowane treningi z intervals.icu.",
    removeWorkoutsDone_many: "Usunięto {{count}} zaplanowanych treningów z intervals.icu.",
    removeWorkoutsDone_other: "Usunięto {{count}} zaplanowanego treningu z intervals.icu.",
    removeWorkoutsFailed:
      "Nie udało się usunąć treningów z intervals.icu. Sprawdź połączenie i spróbuj ponownie.",
    removeWorkoutsNotConnected:
      "Brak połączenia z intervals.icu. Dodaj w ustawieniach klucz API i ID zawodnika, a potem spróbuj ponownie.",
    deletePlan: "Usuń plan",
    alsoRemoveWorkouts: "Usuń też zaplanowane treningi z intervals.icu",
    hint: {
      title: "Szczegóły planu",
      body: "Ten plan jest zakończony, więc nic się już w nim nie zmieni. Możesz przejrzeć jego tygodnie i treningi albo go usunąć w menu w prawym górnym rogu.",
    },
    helpSheetTitle: "O historii planów",
    help: {
      groups: {
        title: "Plan aktywny i zakończone",
        body: "Aktywny może być tylko jeden plan. Zakończone są pod nim, od najnowszego. Aplikacja zachowuje 12 ostatnich, a starsze usuwa, gdy zaczynasz nowy plan.",
      },
      open: {
        title: "Przeglądanie planu",
        body: "Dotknij planu, żeby zobaczyć jego szczegóły, tygodnie i treningi.",
      },
      delete: {
        title: "Usuwanie planu",
        body: "Przesuń plan w prawo, żeby usunąć go razem z tygodniami i plikami. Jego treningi zostaną w twoim kalendarzu w intervals.icu. Żeby usunąć też te nadchodzące, otwórz zakończony plan i wybierz „Usuń plan” w jego menu.",
      },
    },
  },
  reminder: {
    title: "Plan treningowy",
    body: "Zajrzyj do planu, sprawdź podsumowanie tygodnia i ułóż następny",
  },
  generate: {
    noProvider:
      "Żeby ułożyć tydzień treningowy, otwórz Ustawienia → Integracje i dodaj dostawcę AI.",
    noIntervals:
      "Najpierw otwórz Ustawienia → Integracje i połącz intervals.icu. Ułożone treningi trafiają do jego kalendarza.",
    planEnded: "Ten plan treningowy jest już zakończony.",
    noWeek: "Nie ma jeszcze ułożonego tygodnia do podsumowania.",
    intervalsError:
      "Nie udało się odczytać twoich treningów z intervals.icu. Sprawdź połączenie i spróbuj ponownie.",
    parseError:
      "Z odpowiedzi AI nie udało się ułożyć poprawnego tygodnia, nawet za drugim razem. Nic nie trafiło do intervals.icu. Spróbuj ponownie.",
    partialWrite:
      "Tydzień jest ułożony i zapisany, ale nie udało się wysłać go do intervals.icu. Spróbuj ponownie, bez kolejnego zapytania do AI.",
    cancelled: "Anulowano układanie tygodnia.",
    generating: "Układam tydzień treningowy…",
    retrying: "W odpowiedzi były błędy, proszę AI o poprawki…",
    writing: "Wysyłam treningi do intervals.icu…",
    dslDropped_one: "Pominięto {{count}} trening, bo jego opis był błędny.",
    dslDropped_few: "Pominięto {{count}} treningi, bo ich opisy były błędne.",
    dslDropped_many: "Pominięto {{count}} treningów, bo ich opisy były błędne.",
    dslDropped_other: "Pominięto {{count}} treningu, bo jego opis był błędny.",
    attachmentsSkipped_one:
      "Nie udało się użyć {{count}} załącznika (pliki PDF nie są jeszcze obsługiwane).",
    attachmentsSkipped_few:
      "Nie udało się użyć {{count}} załączników (pliki PDF nie są jeszcze obsługiwane).",
    attachmentsSkipped_many:
      "Nie udało się użyć {{count}} załączników (pliki PDF nie są jeszcze obsługiwane).",
    attachmentsSkipped_other:
      "Nie udało się użyć {{count}} załącznika (pliki PDF nie są jeszcze obsługiwane).",
    attachmentsMissing_one: "Pominięto {{count}} załącznik, bo nie ma go na tym urządzeniu.",
    attachmentsMissing_few: "Pominięto {{count}} załączniki, bo nie ma ich na tym urządzeniu.",
    attachmentsMissing_many: "Pominięto {{count}} załączników, bo nie ma ich na tym urządzeniu.",
    attachmentsMissing_other: "Pominięto {{count}} załącznika, bo nie ma go na tym urządzeniu.",
  },
  plan: {
    busy: {
      summarize: "Podsumowuję tydzień…",
      sync: "Synchronizuję z intervals.icu…",
    },
    title: "Plan treningowy",
    noActive: "Nie masz aktywnego planu treningowego.",
    targetLabel: "Cel",
    weekOf: "Tydzień {{week}} z {{total}}",
    weekRolling: "Tydzień {{week}} · plan bez daty końca",
    weekAfter: "Tydzień {{week}} · po {{total}}-tygodniowym planie",
    weekTitle: "Tydzień {{week}}",
    weekNotFound: "Ten tydzień już nie istnieje.",
    phase: {
      build: "Budowanie formy",
      easy: "Lżejszy tydzień",
      taper: "Tapering",
      event: "Tydzień zawodów",
      recovery: "Regeneracja",
    },
    sport: {
      swim: "Pływanie",
      bike: "Rower",
      run: "Bieganie",
      weights: "Trening siłowy",
    },
    summaryTitle: "Podsumowanie tygodnia {{week}}",
    moreActions: "Więcej opcji",
    stats: {
      sessions: "Treningi",
      time: "Czas",
      planned: "Z planu",
      load: "Obciążenie",
      avgHr: "Śr. tętno",
    },
    extraInfoLabel: "Informacje dla trenera (opcjonalnie)",
    extraInfoPlaceholder: "Jak minął tydzień? Co trener powinien wiedzieć?",
    summarize: "Podsumuj tydzień",
    resummarize: "Podsumuj ponownie",
    gateHint:
      "Najpierw podsumuj ostatni tydzień, żeby następny pasował do tego, co naprawdę udało się zrobić: otwórz go w zakładce „Tygodnie” i dotknij „Podsumuj tydzień”. Możesz też pominąć podsumowanie.",
    unlockHint: "Następny tydzień możesz ułożyć od {{date}}, ostatniego dnia obecnego tygodnia.",
    outdatedSummaryHint:
      "Podsumowanie z {{date}} powstało przed końcem tygodnia. Otwórz ten tydzień i podsumuj go ponownie, żeby objąć całość, albo ułóż następny bez podsumowania.",
    summarizedOn: "Podsumowano {{date}}",
    summaryOutdated: "Powstało przed końcem tygodnia",
    withoutSummary: "Ułóż bez podsumowania",
    generate: "Ułóż następny tydzień",
    generateFirst: "Ułóż pierwszy tydzień",
    retryWrite: "Wyślij ponownie do intervals.icu",
    break: {
      title: "Powrót po przerwie",
      reason: {
        workout: "regeneracja po dużym wysiłku",
        illness: "choroba",
      },
      ended:
        "Koniec przerwy: {{reason}}, {{start}} – {{end}}. Na początek ułóż tydzień łagodnego powrotu.",
      ongoing:
        "Trwa przerwa: {{reason}}, od {{start}}. Najpierw dokończ regenerację, a gdy wrócą ci siły, ułóż tydzień łagodnego powrotu.",
      generate: "Ułóż tydzień łagodnego powrotu",
      optional: "To tylko propozycja: poniżej możesz też ułożyć zwykły tydzień.",
    },
    tabs: {
      plan: "Plan",
      weeks: "Tygodnie",
    },
    weekTabs: {
      sessions: "Treningi",
      summary: "Podsumowanie",
    },
    noSummary: "Ten tydzień nie ma jeszcze podsumowania.",
    noSessions: "Ten tydzień nie ma treningów.",
    noWeeks: "Nie ma jeszcze żadnego tygodnia. Ułóż pierwszy przyciskiem poniżej.",
    notWritten: "Brak w intervals.icu",
    currentWeekA11y: "obecny tydzień",
    summaryReady: "Jest podsumowanie",
    end: "Zakończ plan",
    endTitle: "Zakończyć ten plan?",
    endMessage:
      "Plan zostanie zakończony i będzie można zacząć nowy. Treningi, które są już w kalendarzu intervals.icu, zostaną tam; nadchodzące możesz później usunąć w szczegółach planu (Historia planów).",
    errorTitle: "Plan treningowy",
    errors: {
      unknown: "Coś poszło nie tak. Spróbuj ponownie.",
    },
    helpSheetTitle: "O planie treningowym",
    weekHelpSheetTitle: "Opcje tygodnia",
    help: {
      workflow: {
        title: "Tydzień po tygodniu",
        body: "Ułóż tydzień, trenuj, a potem podsumuj, co udało się zrobić, i ułóż następny. Możesz to zrobić od ostatniego dnia bieżącego tygodnia, a w każdą niedzielę wieczorem dostaniesz przypomnienie. Nowy tydzień jest tylko w aplikacji, dopóki go nie otworzysz i nie wyślesz do intervals.icu.",
      },
      phase: {
        title: "Fazy",
        body: "Podczas budowania formy tygodnie są stopniowo coraz cięższe. Po trzech takich (u początkujących po dwóch) przychodzi lżejszy, żeby ciało mogło się dostosować. Przed startem tapering pomaga zachować świeżość, a po długim wydarzeniu są dwa tygodnie regeneracji.",
      },
      extraInfo: {
        title: "Informacje dla trenera",
        body: "Napisz, czego nie widać w danych, na przykład o słabym śnie, bólu albo stresującym tygodniu. Trafi to do podsumowania, a ono wpływa na następny tydzień.",
      },
      generate: {
        title: "Układanie tygodnia",
        body: "AI układa następny tydzień na podstawie twojego celu, fazy, dostępności i podsumowania ostatniego tygodnia. Wcześniej możesz dopisać życzenia, na przykład dzień wolny. Jeśli chcesz tydzień bez treningów, utwórz pusty.",
      },
      break: {
        title: "Po przerwie",
        body: "Po co najmniej 3 dniach trybu regeneracji lub choroby zakładka „Plan” proponuje łagodny powrót, czyli lżejszy tydzień na rozruch. Propozycja jest tam przez dwa tygodnie po przerwie, dopóki nie ułożysz jakiegoś tygodnia.",
      },
      weeks: {
        title: "Twoje tygodnie",
        body: "Zakładka „Tygodnie” pokazuje wszystkie tygodnie, od najnowszego. Kartka z ptaszkiem oznacza, że tydzień ma podsumowanie, a chmurka mówi, czy jest w intervals.icu. Dotknij tygodnia, żeby zobaczyć treningi, podsumować go albo zmienić.",
      },
      weekActions: {
        title: "Co możesz tu zrobić",
        body: "„Podsumuj tydzień” sprawdza na podstawie danych z intervals.icu, co naprawdę udało się zrobić. „Ułóż tydzień od nowa” planuje go jeszcze raz; jeśli już trwa, dni przed dzisiejszym zostaną bez zmian. „Wyślij do intervals.icu” dodaje treningi od dziś do twojego kalendarza w tym serwisie, a później możesz je stamtąd usunąć.",
      },
    },
    hint: {
      title: "Tu znajdziesz swój plan",
      body: "Plan powstaje tydzień po tygodniu: ułóż tydzień, trenuj, podsumuj go i ułóż następny. Dotknij tygodnia, żeby zobaczyć treningi.",
    },
    regenerate: "Ułóż tydzień od nowa",
    regenerateConfirm: "Ułóż od nowa",
    regenerateTitle: "Ułożyć ten tydzień od nowa?",
    regenerateMessage: "Tydzień {{week}} zostanie ułożony od nowa. Nie da się tego cofnąć.",
    regeneratePartialMessage:
      "Tydzień {{week}} już trwa. Dni przed dzisiejszym zostaną bez zmian, a reszta zostanie ułożona od nowa. Nie da się tego cofnąć.",
    regenerateSyncedHint:
      "Zaplanowane na ten czas treningi znikną z intervals.icu, a w ich miejsce pojawią się nowe.",
    regenerateNoteLabel: "Twoje życzenia (opcjonalnie)",
    regenerateNotePlaceholder: "np. długi bieg w sobotę, bez treningu w środę",
    nextWeekTitle: "Ułożyć następny tydzień?",
    nextWeekMessage:
      "AI ułoży tydzień {{week}} na podstawie twojego celu, dostępności i podsumowania ostatniego tygodnia, jeśli takie jest.",
    createEmptyWeek: "Utwórz pusty tydzień",
    createEmptyWeekHint: "Bez AI. Tydzień nie będzie miał treningów.",
    createEmptyWeekSyncedHint: "Zaplanowane na ten czas treningi znikną z intervals.icu.",
    syncedDone: "Tydzień {{week}} jest już w intervals.icu.",
    clearedDone: "Nadchodzące treningi z tygodnia {{week}} zniknęły z intervals.icu.",
    syncFailed:
      "Nie udało się wysłać tygodnia do intervals.icu. Sprawdź połączenie i spróbuj ponownie.",
    synced: "W intervals.icu",
    notSynced: "Niewysłany",
    syncWeek: "Wyślij do intervals.icu",
    connectIntervals: "Połącz z intervals.icu",
    clearSynced: "Usuń z intervals.icu",
    clearSyncedTitle: "Usunąć z intervals.icu?",
    clearSyncedMessage:
      "Nadchodzące treningi z tygodnia {{week}} znikną tylko z serwera intervals.icu; dni przed dzisiejszym tam zostaną. Tydzień zostaje w aplikacji Fenmora i możesz go wysłać ponownie.",
    clearSyncedConfirm: "Usuń",
  },
  new: {
    title: "Plan treningowy",
    summaryLabel: "Podsumowanie",
    summaryNone: "Nie podano",
    summarySports: "Dyscypliny",
    summaryBEvents: "Wydarzenia B",
    noEvents:
      "Brak nadchodzących wydarzeń. Dodaj je w zakładce „Wydarzenia” albo opisz cel własnymi słowami.",
    summaryAttachments: "Pliki: {{count}}",
    oldestWipeNote:
      "W aplikacji zostaje najwyżej {{max}} zakończonych planów. Gdy zaczniesz ten plan, najstarszy zniknie z aplikacji i z twojego konta. Jego treningi w intervals.icu zostaną.",
    targetLabel: "Cel",
    customOption: "Coś innego",
    availabilityTitle: "Twoja dostępność",
    textLabel: "Do czego się przygotowujesz?",
    textPlaceholder: "np. przebiec 10 km bez przerwy",
    progressiveNote:
      "Plan powstaje stopniowo: tydzień po tygodniu, na podstawie podsumowania poprzedniego.",
    levelLabel: "Poziom",
    sportsLabel: "Jakie dyscypliny chcesz trenować?",
    startDateLabel: "Kiedy chcesz zacząć?",
    level: {
      beginner: "Początkujący",
      intermediate: "Średni",
      advanced: "Zaawansowany",
    },
    hoursLabel: "Godziny tygodniowo",
    hoursHint:
      "Ile najwięcej możesz trenować w zwykłym tygodniu. Jeśli zostawisz to pole puste, opisz niżej swoją dostępność, a AI samo to oceni.",
    availabilityLabel: "Dostępność",
    availabilityPlaceholder:
      "np. poniedziałki wolne, w tygodniu do 1 godziny, w niedzielę długa jazda",
    bEvents_one:
      "{{count}} inne wydarzenie po drodze do wybranego będzie traktowane jako wydarzenie B:",
    bEvents_few:
      "{{count}} inne wydarzenia po drodze do wybranego będą traktowane jako wydarzenia B:",
    bEvents_many:
      "{{count}} innych wydarzeń po drodze do wybranego będzie traktowanych jako wydarzenia B:",
    bEvents_other:
      "{{count}} innego wydarzenia po drodze do wybranego będzie traktowane jako wydarzenie B:",
    attachmentsLabel: "Załączniki",
    attachmentsTitle: "Załączniki",
    attachmentsHint:
      "Opcjonalnie: trasa (GPX), plan startu albo notatki. Pliki zostają na tym urządzeniu i są czytane od nowa przy układaniu każdego tygodnia.",
    addAttachment: "Dodaj plik",
    removeAttachment: "Usuń {{name}}",
    pdfNotSent:
      "Plików PDF nie można jeszcze wysyłać do dostawcy AI, więc zostają w planie, ale są pomijane przy układaniu tygodni. Użyj pliku GPX albo tekstowego.",
    attachRejected: {
      unsupported:
        "Nie dodano pliku {{name}}: obsługiwane są tylko pliki GPX, tekstowe i PDF (najwyżej 5).",
      tooLarge: "Nie dodano pliku {{name}}: ma więcej niż 5 MB.",
      copyFailed: "Nie dodano pliku {{name}}, bo nie udało się go skopiować.",
    },
    start: "Utwórz plan",
    errors: {
      eventRequired: "Wybierz wydarzenie, do którego się przygotowujesz.",
      eventPast: "To wydarzenie już się odbyło. Wybierz nadchodzące.",
      textRequired: "Opisz, do czego się przygotowujesz.",
      hoursInvalid:
        "Wpisz od 1 do 168 godzin tygodniowo albo zostaw to pole puste i opisz swoją dostępność.",
      sportsRequired: "Zostaw co najmniej jedną dyscyplinę.",
      startInvalid: "Podaj prawidłową datę początku (RRRR-MM-DD).",
      eventTooSoon:
        "To wydarzenie jest za mniej niż tydzień, a to za mało czasu na plan. Wybierz późniejsze albo opisz cel własnymi słowami.",
      startPast: "Początek nie może być w przeszłości.",
      startAfterEvent: "Plan musi się zacząć najpóźniej w dniu wydarzenia.",
      alreadyActive: "Masz już aktywny plan treningowy. Zakończ go, zanim zaczniesz nowy.",
      createFailed: "Nie udało się zacząć planu. Spróbuj ponownie.",
    },
    helpSheetTitle: "O tworzeniu planu",
    help: {
      target: {
        title: "Cel",
        body: "Wybierz jedno ze swoich wydarzeń, najwcześniej za tydzień, albo „Coś innego” i opisz swój cel. Plan pod wydarzenie prowadzi do tego dnia. Z własnym celem trwa, dopóki go nie zakończysz.",
      },
      level: {
        title: "Poziom",
        body: "Od niego zależy, jak wymagające będą treningi. Początkujący mają też częściej lżejszy tydzień: co trzeci zamiast co czwartego.",
      },
      sports: {
        title: "Dyscypliny",
        body: "W planie pojawią się tylko włączone dyscypliny. Co najmniej jedna musi zostać.",
      },
      startDate: {
        title: "Początek",
        body: "Pierwszy dzień planu. Tygodnie trwają od poniedziałku do niedzieli, więc jeśli zaczniesz w środku tygodnia, pierwszy będzie krótszy.",
      },
      hours: {
        title: "Godziny tygodniowo",
        body: "Najwięcej czasu, jaki masz na treningi w zwykłym tygodniu. Plan zaczyna się trochę poniżej i stopniowo rośnie, z lżejszymi tygodniami po drodze.",
      },
      availability: {
        title: "Dostępność",
        body: "Które dni ci pasują, kiedy chcesz odpocząć i ile masz czasu. AI bierze to pod uwagę przy układaniu każdego tygodnia.",
      },
      attachments: {
        title: "Załączniki",
        body: "Najwyżej 5 plików po 5 MB, na przykład trasa twoich zawodów. Przy każdym nowym tygodniu ich treść trafia do twojego dostawcy AI, a z trasy GPX krótkie podsumowanie. Pliki PDF nie są jeszcze używane.",
      },
      afterCreate: {
        title: "Co będzie dalej",
        body: "Plan otworzy się jeszcze bez treningów. Ułóż w nim pierwszy tydzień, a potem kolejne, jeden po drugim. Służy do tego twój własny dostawca AI.",
      },
    },
  },
};
