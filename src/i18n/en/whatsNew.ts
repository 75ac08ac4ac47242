export const whatsNew = {
  title: "What's New",
  entries: [
    {
      version: "1.44.0",
      items: [
        "Your log, your foods and your settings are kept on this phone, so Fenmora works without an internet connection.",
        "Reminders: once, on the days you choose, or every few hours.",
        "A notification centre keeps missed reminders and news from the app in one place.",
      ],
    },
  ],
};
