export const whatsNew = {
  title: "Co nowego",
  entries: [
    {
      version: "1.44.0",
      items: [
        "Dziennik, produkty i ustawienia są zapisane na tym telefonie, więc Fenmora działa też bez internetu.",
        "Przypomnienia: jednorazowe, w wybrane dni tygodnia albo co kilka godzin.",
        "W powiadomieniach znajdziesz przypomnienia, które już się pojawiły, i wiadomości z aplikacji.",
      ],
    },
  ],
};
