export const aiProviderSheet = {
  helpSheetTitle: "O dostawcach AI",
  helpIntro: "Twoje własne konta AI, z których korzysta opcja „Oszacuj z AI”.",
  help: {
    provider: {
      title: "Dostawca",
      body: "Oficjalni dostawcy to Gemini, OpenAI i Anthropic; każdego możesz dodać raz. Dla każdej innej usługi zgodnej z OpenAI wybierz „Własny”. Takich dostawców możesz mieć dowolnie wielu.",
    },
    label: {
      title: "Nazwa (tylko własny dostawca)",
      body: "Pomaga odróżnić od siebie twoich własnych dostawców.",
    },
    baseUrl: {
      title: "Adres API (tylko własny dostawca)",
      body: "Adres internetowy API zgodnego z OpenAI, na przykład https://api.example.com/v1",
    },
    apiKey: {
      title: "Klucz API",
      body: "Twój własny klucz od dostawcy (u oficjalnych dostawców utworzysz go przez link pod wyborem dostawcy). Zostaje na tym urządzeniu i nigdy nie trafia na twoje konto Fenmora.",
    },
    privacy: {
      title: "Co jest wysyłane?",
      body: "Tylko to, czego potrzebuje funkcja, z której korzystasz. Szacunek wysyła twój opis, zdjęcie i, jeśli na to pozwolisz, podobne produkty z twojej bazy. „Uzupełnij dzień” wysyła dzisiejsze cele i to, ile z nich zostało, aktywności oraz twoje produkty i dania. Analiza diety wysyła ostatnie 14 dni dziennika, wagę i profil. Analizy treningów i plany treningowe wysyłają treningi, dane o śnie i samopoczuciu, profil, notatki i załączone pliki. Wszystko trafia prosto z twojego urządzenia do wybranego dostawcy, z twoim kluczem i z pominięciem serwerów Fenmora.",
    },
  },
};
