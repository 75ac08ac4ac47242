/**
 * Holds the Polish release notes as data: a heading and a list of entries, each pairing a version
 * string with one or more standalone sentences. Entries run strictly from newest to oldest without
 * repeated versions, so the first is the latest and a new release goes on top. That order is
 * numeric per dotted part: 1.6.12 stands above 1.6.9, and 1.10.0 above 1.9.0, whereas plain string
 * comparison would reverse both pairs. Numbering has gaps, such as 1.6.8 followed by 1.6.6, so a
 * neighbouring version can't be computed. Quoted labels use „ and ”, which don't end the
 * double-quoted literals.
 */
export const whatsNew = {
  title: "Co nowego",
  entries: [
    {
      version: "1.44.0",
      items: [
        "Przytrzymaj ikonę aplikacji w telefonie, żeby od razu dodać produkt, danie albo pomiar wagi.",
        "Jeszcze jeden kawałek? Przesuń wpis w lewo i dotknij +, żeby doliczyć kolejną sztukę.",
        "Przycisk + w każdej zakładce podsuwa pod kciuk to, co najbardziej się w niej przydaje.",
        "Przesuń dzisiejsze podsumowanie w lewo, żeby otworzyć bazę produktów albo inny wybrany ekran.",
        "Przytrzymaj + lub ikonę profilu na ekranie Dziś. Co się otworzy, wybierzesz w ustawieniach.",
      ],
    },
    {
      version: "1.43.0",
      items: [
        "Podsumuj tydzień planu treningowego, a następny będzie pasował do tego, co udało się zrobić.",
        "Zanim AI ułoży tydzień, dopisz życzenia, na przykład wolną środę albo długi bieg w sobotę.",
        "Wracasz po chorobie? Plan zaproponuje ci lżejszy tydzień na rozruch.",
        "Dodaj do planu trasę zawodów w pliku GPX, a AI weźmie pod uwagę jej przewyższenia.",
      ],
    },
    {
      version: "1.42.0",
      items: [
        "Zanim dodasz produkt, zobaczysz, ile kalorii zostanie ci na resztę dnia.",
        "Przesuń karty na ekranie Dziś w górę, a dziennik dostanie więcej miejsca.",
        "Jecie razem? Udostępnij cały koszyk symulacji, a inni dodadzą go do swojego.",
      ],
    },
    {
      version: "1.41.1",
      items: [
        "W niedzielę wieczorem dostaniesz przypomnienie, że pora ułożyć następny tydzień treningów.",
      ],
    },
    {
      version: "1.41.0",
      items: [
        "Nowość: plany treningowe. AI układa je tydzień po tygodniu, pod zawody albo twój własny cel.",
        "Wybierasz dyscypliny, liczbę godzin w tygodniu i dni, które ci pasują.",
        "Gdy tydzień ci odpowiada, wyślij go do swojego kalendarza w intervals.icu.",
      ],
    },
    {
      version: "1.40.0",
      items: [
        "Otwórz aplikację rano, a zobaczysz już nowy dzień.",
        "Dwa jajka do ciasta? Składniki dania możesz liczyć w sztukach.",
        "Danie było wczoraj na kolację? Przy dodawaniu wybierz inny dzień.",
      ],
    },
    {
      version: "1.39.0",
      items: [
        "Przesuń zapisane danie w lewo, żeby włożyć je do koszyka symulacji.",
        "Podczas symulacji produkty z koszyka widać pod dziennikiem, oznaczone jako niezapisane.",
        "Dotknij produktu w koszyku, żeby wypróbować większą albo mniejszą porcję.",
        "Jesz tylko jedną rzecz z koszyka? Dodaj ją do dziennika, a resztę zostaw na później.",
        "Przytrzymaj przycisk koszyka, żeby zacząć symulację, utworzyć danie albo wyczyścić koszyk.",
        "Podczas symulacji ekran Dziś ma inny kolor, więc nie pomylisz jej z prawdziwym dniem.",
      ],
    },
    {
      version: "1.38.0",
      items: [
        "Przytrzymaj + albo − przy liczbie, żeby szybko ją zmienić.",
        "Ułamki wpiszesz z przecinkiem albo z kropką: Fenmora rozumie jedno i drugie.",
        "Masz w telefonie większą czcionkę? Fenmora też jej użyje.",
        "Gdy ograniczysz animacje w telefonie, Fenmora też będzie spokojniejsza.",
        "Czytnik ekranu powie ci, do czego służą przyciski z samą ikoną.",
        "Gdy przesuniesz ekran na inny dzień, poczujesz lekkie stuknięcie.",
      ],
    },
    {
      version: "1.37.0",
      items: [
        "Trening dopiero wieczorem? Włącz liczenie planowanych treningów, a cel od razu je uwzględni.",
        "Dzisiejsze planowane treningi czekają w dzienniku, aż je wykonasz.",
        "Wiesz, ile spalisz na treningu? Wpisz własny szacunek kalorii.",
        "Po treningu zamień szacunek na to, co naprawdę udało się spalić.",
      ],
    },
    {
      version: "1.36.1",
      items: ["Gdy usuniesz notatkę do treningu, zniknie też z intervals.icu."],
    },
    {
      version: "1.36.0",
      items: [
        "Pozwól AI przyjrzeć się treningowi z intervals.icu, interwał po interwale.",
        "Zapytaj, co chcesz wiedzieć o treningu, na przykład czy tempo było równe.",
        "Zapisz, jak ci się trenowało, a AI weźmie tę notatkę pod uwagę.",
        "Analiza zapisuje się przy aktywności w intervals.icu, gdzie przeczyta ją też twój trener.",
        "Mała ikona w dzienniku pokazuje, które treningi są już przeanalizowane.",
        "Masz nowe pytanie do starego treningu? Przeanalizuj go jeszcze raz.",
        "Otwórz wykonany trening, żeby porównać plan z tym, co z niego wyszło.",
        "Za długo to trwa? Możesz przerwać AI, zanim odpowie.",
      ],
    },
    {
      version: "1.35.1",
      items: [
        "Danie okazało się za duże? Otwórz je z dziennika i popraw wagę składników.",
        "Tylko ziemniaki z całego dania? Przesuń składnik w lewo, żeby dodać go osobno.",
        "Gotujesz coś tylko raz? Dodaj całość do dziennika bez zapisywania dania.",
        "Zduplikuj danie i zmień kopię tak, jak lubisz.",
      ],
    },
    {
      version: "1.35.0",
      items: [
        "Udostępnij produkt jako link, a ktoś inny nie będzie musiał go wpisywać.",
        "Możesz też udostępnić całe danie ze wszystkimi składnikami.",
        "Przycisk udostępniania znajdziesz u góry, gdy otworzysz produkt albo danie.",
        "Link wyślesz, jak chcesz: SMS-em, e-mailem albo na czacie.",
        "Otwórz link od znajomej osoby i sprawdź kalorie, zanim cokolwiek dodasz.",
        "Danie, które ktoś ci wyśle, dodasz prosto do swojej listy dań.",
        "Jesz mniejszą porcję? Popraw wagę udostępnionego posiłku, zanim go dodasz.",
        "Udostępniony produkt możesz zachować na później w swojej bazie.",
        "Razem z udostępnionym produktem trafia do ciebie jego kod kreskowy.",
        "Link nie otwiera się sam? Skopiuj go, dotknij + i wklej w opcji „Importuj”.",
        "Gdy dodajesz udostępniony produkt do dziennika, od razu wybierzesz posiłek.",
        "Szacunek AI wyślesz każdemu, kto je to samo.",
      ],
    },
    {
      version: "1.34.0",
      items: [
        "Po każdej aktualizacji ta lista nowości czeka w powiadomieniach.",
        "Kropka przy menu na ekranie Dziś oznacza, że masz coś nieprzeczytanego.",
        "Małe kółko u góry ekranu pokazuje, że Fenmora korzysta z internetu.",
      ],
    },
    {
      version: "1.33.0",
      items: [
        "Coś ci przerwało dodawanie produktu albo dania? Zostanie szkic.",
        "Odbierz telefon bez obaw: to, co już jest w formularzu, zapisze się samo.",
        "Szkice nowych dań czekają w zakładce „Dania”.",
        "Gdy wrócisz do edytowanego dania, możesz zacząć tam, gdzie była przerwa.",
        "Zanim przywrócisz szkic, sprawdź, co się w nim zmieniło.",
      ],
    },
    {
      version: "1.32.0",
      items: [
        "Gdy działa specjalny tryb, na przykład regeneracji, ekran Dziś zmienia kolor.",
        "Dotknij znacznika obok daty, żeby sprawdzić, na czym polega dany tryb.",
      ],
    },
    {
      version: "1.31.0",
      items: [
        "Ostatnie dni wypadły powyżej celu? Inteligentne wyrównanie lekko obniży dzisiejszy.",
        "Gdy podczas redukcji jesz dużo poniżej celu, w następnych dniach cel lekko rośnie.",
        "W dni treningowe wyrównanie nigdy nie obniża celu.",
        "Dotknij małej liczby obok kalorii, żeby sprawdzić, co zmieniły ostatnie dni.",
        "Wyrównanie jest łagodne: nigdy nie zmienia celu o więcej niż jedną dziesiątą.",
        "Wolisz stały cel? Wyłącz wyrównanie w ustawieniach.",
      ],
    },
    {
      version: "1.30.0",
      items: [
        "Zaplanuj żywienie startowe, a twoje cele przygotują cię do zawodów.",
        "Przed długimi zawodami dostajesz więcej węglowodanów, żeby na starcie mieć pełne zapasy.",
        "Tuż przed startem błonnika jest mniej, żeby nie obciążać żołądka.",
        "Przed zawodami deficyt jest wstrzymany, a potem wraca sam.",
        "Otwórz zawody na liście, żeby zobaczyć, co przyniesie każdy dzień przed nimi.",
        "Przygotowania do ultra zaczynają się tydzień wcześniej, a do krótkich zawodów dzień wcześniej.",
        "Twoich zawodów nie ma na liście? Włącz tryb przedstartowy ręcznie i wybierz datę.",
        "Po bardzo dużym wysiłku tryb regeneracji wstrzyma deficyt nawet na dwa tygodnie.",
        "Tryb regeneracji włącza się po ultra sam, na dziesięć dni.",
        "Łapie cię przeziębienie? Włącz tryb choroby, a deficyt poczeka, aż wyzdrowiejesz.",
        "Podczas regeneracji cel białka nie spada poniżej ustalonego minimum.",
        "Po ostatnim dniu regeneracji Fenmora zapyta, czy wrócić do deficytu.",
      ],
    },
    {
      version: "1.29.0",
      items: [
        "Dodaj zawody i inne ważne dni, a zobaczysz, ile do nich zostało.",
        "Planuj swoje treningi: wybierz dyscyplinę, czas i obciążenie.",
        "Pobierz zawody i treningi, które masz zaplanowane w intervals.icu.",
        "Przesuń trening w lewo i oznacz go jako wykonany, a spalone kalorie trafią do dziennika.",
        "Treningi połączone z aktywnością w intervals.icu oznaczają się same.",
        "Przed wyjściem sprawdź trening krok po kroku.",
        "Lista pokazuje, ile dni dzieli jedne zawody od drugich.",
        "Masz zaplanowany dystans i czas? Zobaczysz tempo, którego potrzebujesz.",
        "Trasę i wszystko, co się przyda, zapiszesz w notatkach do treningu.",
        "Od razu wiesz, które zawody są najważniejsze: A to główny start, a C treningowy.",
      ],
    },
    {
      version: "1.28.0",
      items: [
        "Chcesz schudnąć? Wybierz deficyt kalorii i zacznij redukcję.",
        "Zaplanuj, ile tygodni potrwa redukcja, i sprawdzaj, który właśnie trwa.",
        "Fenmora da ci znać, gdy przyjdzie pora na przerwę od diety.",
        "Jeśli chudniesz szybciej, niż się zaleca, zobaczysz ostrzeżenie.",
        "W historii deficytu są wszystkie twoje redukcje i przerwy.",
        "Wykres w statystykach porównuje deficyt z tym, co pokazuje waga.",
      ],
    },
    {
      version: "1.27.1",
      items: ["Masz ochotę na coś nowego? „Uzupełnij dzień” może też sięgnąć poza twoją bazę."],
    },
    {
      version: "1.27.0",
      items: [
        "Brak pomysłu na kolację? „Uzupełnij dzień” dobierze jedzenie do reszty celu.",
        "Propozycje powstają z twoich produktów i dań.",
        "Napisz, na co masz ochotę, na przykład na coś z dużą ilością białka.",
        "Przenieś całą propozycję do koszyka symulacji i zmień ją po swojemu.",
      ],
    },
    {
      version: "1.26.0",
      items: [
        "Zapytaj AI o swoje ostatnie dwa tygodnie, na przykład dlaczego waga stoi w miejscu.",
        "Analiza diety uwzględnia też twoje aktywności i wagę.",
        "Zanim zapytasz, sprawdź dokładnie, co AI od ciebie dostanie.",
        "Korzystasz z innego asystenta? Udostępnij mu gotowe pytanie.",
        "Odpowiedź możesz wysłać dalej, na przykład swojemu dietetykowi.",
      ],
    },
    {
      version: "1.25.1",
      items: ["Twojej usługi AI nie ma na liście? Dodaj ją, podając jej adres."],
    },
    {
      version: "1.25.0",
      items: ["Twój posiłek jest już opisany w czacie AI? Przenieś go za pomocą kodu Fenmora."],
    },
    {
      version: "1.24.0",
      items: [
        "Brak danych o produkcie? Zrób zdjęcie etykiety, a AI ją odczyta.",
        "AI uzupełni też składniki dania.",
        "Smakował ci oszacowany posiłek? Zapisz go jako danie.",
        "Gdy masz kilku dostawców AI, wybierz tego, z którego korzystasz najczęściej.",
        "Twoje klucze AI nigdy nie trafiają na nasze serwery.",
      ],
    },
    {
      version: "1.23.0",
      items: [
        "Opisz posiłek własnymi słowami, a AI oszacuje jego kalorie.",
        "Dołącz zdjęcie talerza, a szacunek będzie lepszy.",
        "AI działa z twoim własnym kluczem Gemini, OpenAI albo Anthropic.",
        "Zanim szacunek trafi do dziennika, możesz poprawić w nim wagę.",
        "Produkty, które AI rozpozna z twojej bazy, zachowają zapisane wartości.",
        "Gdy kalorie w szacunku nie pasują do makroskładników, zobaczysz ostrzeżenie.",
      ],
    },
    {
      version: "1.22.0",
      items: [
        "Zeskanowany produkt zobaczysz na zdjęciu, jeśli jest dostępne.",
        "Wielkość porcji z opakowania staje się wagą wpisu.",
        "Skanuj składniki jeden po drugim, gdy tworzysz danie.",
        "Produkt ma nowy skład? Zeskanuj go i zaktualizuj ten, który już masz.",
        "Nadaj zeskanowanemu produktowi nazwę, po której go poznasz.",
        "Otwórz produkt i od razu zobacz, czy to głównie białko, tłuszcz czy węglowodany.",
      ],
    },
    {
      version: "1.21.0",
      items: [
        "Sprawdź posiłek, zanim go zjesz: włóż go do koszyka symulacji.",
        "Dotknij „Symuluj”, żeby zobaczyć, jak koszyk zmieniłby twój dzień.",
        "Nie wiesz, czy zjeść deser? Odłóż go w koszyku na bok i porównaj.",
        "Gdy koszyk ci pasuje, dodaj wszystko naraz do dziennika.",
        "Z udanego zestawu możesz od razu utworzyć danie.",
      ],
    },
    {
      version: "1.20.0",
      items: [
        "Aplikacja trzyma dziesięć ostatnich automatycznych kopii i możesz wrócić do każdej.",
        "Z kopii przywrócisz tylko to, czego potrzebujesz, na przykład dania.",
        "Do kopii możesz dołączyć też wygląd aplikacji.",
        "Klucze do innych usług nigdy nie trafiają do kopii zapasowej.",
        "W powiadomieniach zobaczysz, kiedy powstała kopia.",
        "Chcesz zacząć od nowa? Usuń sam dziennik, same dania albo wszystko.",
      ],
    },
    {
      version: "1.19.0",
      items: [
        "Zapisz swoje dane w pliku kopii zapasowej i trzymaj go, gdzie chcesz.",
        "Masz nowy telefon? Zaimportuj kopię i korzystaj dalej.",
        "To ty wybierasz, co trafi do kopii.",
        "Przy otwarciu Fenmora może sama tworzyć kopie: co godzinę, dzień, tydzień lub miesiąc.",
      ],
    },
    {
      version: "1.18.1",
      items: ["Masz w bazie dobry składnik? Dodaj go prosto do jednego ze swoich dań."],
    },
    {
      version: "1.18.0",
      items: [
        "W aplikacji od razu znajdziesz ponad 300 popularnych produktów.",
        "Produkty wbudowane mają nazwy w twoim języku.",
        "Listę produktów wbudowanych zaktualizujesz w menu bazy produktów.",
      ],
    },
    {
      version: "1.17.0",
      items: [
        "Dołącz do społeczności i korzystaj z produktów wpisanych przez innych.",
        "Produkty, którymi dzielisz się ze społecznością, są anonimowe.",
        "Produkty społeczności mają w bazie własną zakładkę.",
        "Nie chcesz widzieć jakiegoś produktu społeczności? Ukryj go, a już nie wróci.",
      ],
    },
    {
      version: "1.16.0",
      items: [
        "Loguj się odciskiem palca albo twarzą.",
        "Zabezpiecz konto kodem z aplikacji uwierzytelniającej.",
        "Nie masz już aplikacji uwierzytelniającej? Wpuści cię kod odzyskiwania.",
        "Gdy na drugim telefonie coś się zmieni, Fenmora zaproponuje synchronizację.",
        "Możesz też włączyć automatyczną synchronizację i o niej zapomnieć.",
        "W ustawieniach konta zobaczysz datę ostatniej synchronizacji.",
        "Na drugim telefonie czegoś brakuje? Pełna synchronizacja wyśle wszystko jeszcze raz.",
        "Klucz do intervals.icu nie jest synchronizowany i zostaje na telefonie.",
      ],
    },
    {
      version: "1.15.0",
      items: [
        "Załóż konto, żeby mieć ten sam dziennik na wszystkich swoich telefonach.",
        "Konto nie jest konieczne: dziennik działa też bez niego.",
        "Dane zsynchronizujesz w dowolnej chwili w menu profilu na ekranie Dziś.",
        "Gdy ten sam wpis zmieni się na dwóch telefonach, liczy się nowsza zmiana.",
        "Po wylogowaniu twoje dane zostają na telefonie.",
      ],
    },
    {
      version: "1.14.0",
      items: [
        "Węglowodany spalone na treningu powiększają cel węglowodanów na ten dzień.",
        "Lekka przejażdżka? Zaznacz to, a Fenmora doliczy mniej węglowodanów.",
        "Po dużym wysiłku ekran Dziś przypomni ci, żeby zjeść wystarczająco dużo.",
        "W dzień ultra cele nie obowiązują: po prostu jedz i pij.",
        "W profilu ustalisz, jaki wysiłek jest dla ciebie duży.",
      ],
    },
    {
      version: "1.13.0",
      items: [
        "Dotknij aktywności, żeby zobaczyć dystans, tempo i tętno.",
        "Jeździsz z pomiarem mocy? Znajdziesz tam też swoje waty.",
        "Pasek pokazuje, ile energii pochodzi z tłuszczu, a ile z węglowodanów.",
        "Zegarek źle policzył kalorie? Popraw je w aktywności.",
        "Nadaj aktywności lepszą nazwę niż „Poranny bieg”.",
        "Ekran Dziś pokazuje teraz spalone kalorie i wynik netto dnia.",
      ],
    },
    {
      version: "1.12.0",
      items: [
        "Połącz intervals.icu i pobieraj swoje treningi do dziennika.",
        "Więcej ruchu? Spalone kalorie powiększają cel na ten dzień.",
        "Z intervals.icu pobierzesz też swoją wagę.",
        "Pobrane aktywności poznasz po małym zegarku.",
        "Możesz się rozłączyć w każdej chwili, a to, co już pobrane, zostanie.",
      ],
    },
    {
      version: "1.11.1",
      items: [
        "Cztery tygodnie na jednym obrazku: zobacz, w które dni masz wpisy.",
        "Porównaj średnie kalorie z kolejnych tygodni.",
        "Sprawdź, o ile kilogramów zmieniła się twoja waga w ostatnich miesiącach.",
      ],
    },
    {
      version: "1.11.0",
      items: [
        "Masz zmierzoną przemianę materii? Wpisz wynik w profilu.",
        "Wybierz, ile gramów białka ma przypadać na kilogram masy ciała.",
        "Cel błonnika zależy od twojej płci i wieku.",
        "Sprawdź, ile kalorii przypada na śniadania, obiady i kolacje.",
        "Dotknij posiłku w statystykach, żeby zobaczyć, co się na niego złożyło.",
        "Zobacz, czy w ostatnich tygodniach jesz dość białka.",
      ],
    },
    {
      version: "1.10.0",
      items: [
        "Mleko do kawy? Automatyczny zapas policzy drobiazgi, których nie zapisujesz.",
        "Odłóż na nie 100 lub 200 kcal dziennie albo dowolną inną wartość.",
        "W dzienniku zapas pojawia się jako automatyczny posiłek.",
        "Zapas możesz zmienić w każdej chwili, a minione dni zostaną takie, jakie były.",
      ],
    },
    {
      version: "1.9.0",
      items: [
        "Pamiętaj o wodzie: przypomnienie może teraz przychodzić co kilka godzin.",
        "Witaminy po śniadaniu? Przypomnienie przyjdzie, gdy tylko dodasz je do dziennika.",
        "Przypomnienie ci umknęło? Czeka na ciebie w powiadomieniach.",
        "Wyczyść powiadomienia: wybierasz, które rodzaje znikną.",
      ],
    },
    {
      version: "1.8.0",
      items: [
        "Fenmora przypomni ci o zapisaniu posiłku w wybrane dni.",
        "Masz coś do zrobienia tylko raz? Ustaw jednorazowe przypomnienie.",
        "Nie pora na to? Odłóż przypomnienie o dziesięć minut.",
        "Jedziesz na urlop? Wyłącz przypomnienie i włącz je po powrocie.",
        "Przypomnienia nie potrzebują konta ani internetu.",
      ],
    },
    {
      version: "1.7.0",
      items: [
        "Zapisz w aplikacji notatkę, na przykład listę zakupów.",
        "Wpisz same makroskładniki, a Fenmora policzy kalorie.",
        "Nie masz pomysłu na nazwę produktu? Dostanie losową, za to wesołą.",
      ],
    },
    {
      version: "1.6.12",
      items: [
        "Mały kod kreskowy oznacza produkty, które rozpozna skaner.",
        "Fenmora pokaże ci produkty, które mają w bazie ten sam kod kreskowy.",
        "Pobierz najnowsze wartości zeskanowanego produktu z Open Food Facts.",
        "Zanim przyjmiesz nowe wartości, zobaczysz, co się zmieni.",
        "Gdy dodasz produkt z innymi wartościami, możesz od razu zaktualizować bazę.",
        "Nazwa jest już zajęta? Wybierz, czy zastąpić stary produkt.",
        "Gdy makroskładniki ważą więcej niż sam produkt, zobaczysz ostrzeżenie.",
      ],
    },
    {
      version: "1.6.11",
      items: [
        "Nie wiesz, co oznacza pole? Dotknij znaku zapytania u góry.",
        "Ekran powitalny podpowie ci, od czego zacząć.",
        "Krótkie wskazówki objaśniają ekran, dopóki ich potrzebujesz.",
        "Wskazówka zniknęła za wcześnie? Przywrócisz wszystkie w ustawieniach.",
        "Daj znać, co myślisz: „Napisz do nas” jest w menu każdej zakładki.",
      ],
    },
    {
      version: "1.6.10",
      items: [
        "Szukasz dania z ciecierzycą? Znajdziesz je po składniku.",
        "Historię możesz filtrować według daty albo posiłku.",
        "Posortuj produkty i dania według kalorii, żeby znaleźć coś lekkiego.",
      ],
    },
    {
      version: "1.6.9",
      items: [
        "Szykuje się urodzinowa kolacja? Ustaw inny cel na jeden dzień.",
        "Podziel kalorie tego dnia na białko i węglowodany, a reszta przypadnie na tłuszcz.",
        "Gdy podział się nie zgadza, zobaczysz, o ile kalorii.",
        "Zawsze możesz wrócić do wyliczonego celu.",
      ],
    },
    {
      version: "1.6.8",
      items: [
        "Kalendarz pokazuje kolorem, jak wypadł każdy dzień.",
        "Dotknij daty w kalendarzu, żeby przejść do tego dnia.",
        "Sumy ze starszych dni zostają, więc statystyki sięgają daleko wstecz.",
      ],
    },
    {
      version: "1.6.6",
      items: [
        "Twoja waga mierzy mięśnie i tłuszcz? Dodaj je do pomiaru.",
        "Skład ciała zobaczysz też w kilogramach.",
        "Średnia z 7 dni wygładza codzienne wahania wagi.",
        "Literówka w pomiarze wagi? Dotknij go na liście i popraw.",
      ],
    },
    {
      version: "1.6.5",
      items: [
        "Nowa zakładka „Statystyki” pokazuje twój tydzień dzień po dniu.",
        "Budżet tygodnia mówi, ile możesz jeszcze jeść dziennie.",
        "Prognoza pokazuje, jak skończy się tydzień, jeśli odtąd będziesz trzymać się celu.",
        "Przesuń ekran, żeby zajrzeć do wcześniejszych tygodni.",
        "Zobacz trendy z ostatnich 4, 8 lub 12 tygodni.",
        "Sprawdź, które produkty dają ci najwięcej kalorii.",
        "Zobacz, o jakich porach zwykle dodajesz wpisy.",
        "Ile dni z rzędu masz wpisy? Statystyki policzą twoją serię.",
      ],
    },
    {
      version: "1.6.3",
      items: [
        "Dodaj pomiar wagi, a twoje cele się do niego dopasują.",
        "Wykres pokazuje, w którą stronę zmierza twoja waga.",
      ],
    },
    {
      version: "1.6.2",
      items: [
        "Oprócz kalorii masz teraz cele białka, węglowodanów, tłuszczu i błonnika.",
        "Dotknij makroskładników na ekranie Dziś, żeby zobaczyć, skąd biorą się ich cele.",
        "Im więcej trenujesz, tym wyższy masz cel białka.",
        "Ustaw w profilu własną ilość białka albo węglowodanów.",
        "Cel tłuszczu nigdy nie spada poniżej rozsądnego minimum.",
      ],
    },
    {
      version: "1.6.1",
      items: [
        "Danie pamięta swój posiłek, więc nie musisz go za każdym razem wybierać.",
        "Masz lepszy przepis? Zapisz go jako nowe danie i zostaw stare.",
        "Gdy zmienisz danie, wcześniejsze wpisy zostaną takie same.",
      ],
    },
    {
      version: "1.6.0",
      items: [
        "Dzięki tagom wiadomo, do którego posiłku należy wpis, na przykład do śniadania.",
        "Dodaj własne tagi, na przykład na wieczór w pubie.",
        "Dziennik jest ułożony według posiłków, niezależnie od kolejności dodawania.",
        "Każdy tag ma swój kolor.",
      ],
    },
    {
      version: "1.5.1",
      items: [
        "Wieczorem lżej dla oczu: Fenmora ma teraz ciemny wygląd.",
        "Aplikacja może zmieniać wygląd z jasnego na ciemny razem z telefonem.",
        "Wybierz kolor przycisków, zakładek i wyróżnień.",
        "Możesz też dobrać dokładnie swój odcień na kole barw.",
        "Podgląd pokazuje, jak będą w nim wyglądać przyciski.",
      ],
    },
    {
      version: "1.5.0",
      items: [
        "Fenmora mówi teraz po polsku i po angielsku.",
        "Aplikacja uruchamia się w języku telefonu, a zmienisz go w ustawieniach.",
      ],
    },
    {
      version: "1.4.0",
      items: [
        "Zeskanuj kod kreskowy, a kalorie i makroskładniki uzupełnią się same.",
        "Wartości pochodzą z twojej bazy albo z Open Food Facts.",
        "Raz zeskanowany produkt następnym razem zeskanujesz też bez internetu.",
        "Nieznany kod? Wpisz produkt raz, a skaner będzie go już znał.",
      ],
    },
    {
      version: "1.3.0",
      items: [
        "Zapisz posiłek ze wszystkimi składnikami jako danie.",
        "Gdy dodajesz danie, możesz pominąć składnik albo zmienić jego wagę.",
        "Kalorie dania sumują się na bieżąco, gdy dodajesz składniki.",
      ],
    },
    {
      version: "1.2.1",
      items: [
        "W historii sprawdzisz, co było na talerzu.",
        "Znowu to samo śniadanie? Dodaj je prosto z historii.",
        "Produkty, które ostatnio wybierasz najczęściej, widzisz na początku.",
      ],
    },
    {
      version: "1.2.0",
      items: [
        "Produkty z dziennika zostają w twojej bazie na następny raz.",
        "Wpisz kilka liter, żeby znaleźć produkt, który już znasz.",
        "Wracasz z zakupów? Dodaj produkty do bazy bez wpisywania ich do dziennika.",
      ],
    },
    {
      version: "1.1.6",
      items: [
        "Przesuń wpis w lewo, żeby go edytować, albo w prawo, żeby go usunąć.",
        "Dotknij wpisu, żeby zobaczyć wszystkie jego wartości.",
      ],
    },
    {
      version: "1.1.4",
      items: [
        "Uzupełnij profil, a Fenmora wyliczy twój dzienny cel kalorii.",
        "Ekran Dziś pokazuje, ile kalorii ci dziś zostało.",
        "Podaj, ile się ruszasz w zwykły dzień: od pracy przy biurku po pracę fizyczną.",
        "W profilu zobaczysz wzór, z którego wynika każda liczba.",
      ],
    },
    {
      version: "1.1.3",
      items: [
        "Przesuń ekran Dziś w prawo, żeby zobaczyć wczorajszy dzień.",
        "Czegoś brakuje w dzienniku? Możesz to dodać nawet 14 dni później.",
      ],
    },
    {
      version: "1.1.2",
      items: [
        "Podaj wartości produktu na 100 g, jak na etykiecie, albo na porcję.",
        "Trzy naleśniki? Podaj wagę jednego i liczbę sztuk.",
        "Nie masz wagi kuchennej? Wybierz małą, średnią albo dużą porcję.",
      ],
    },
    {
      version: "1.1.0",
      items: [
        "Zapisuj, co jesz, razem z kaloriami i makroskładnikami.",
        "Ekran Dziś sumuje za ciebie cały dzień.",
        "Dziennik jest zapisany na twoim telefonie i działa bez internetu.",
      ],
    },
  ],
};
