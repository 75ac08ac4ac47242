export const whatsNew = {
  title: "What's New",
  entries: [
    {
      version: "1.44.0",
      items: [
        "Your log, foods and settings are kept on this phone, so Fenmora also works without a connection.",
        "Reminders: one-off, on the weekdays you choose, or every few hours.",
        "The notification center lists the reminders that have fired and messages from the app.",
      ],
    },
  ],
};
