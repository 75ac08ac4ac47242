export const about = {
  description:
    "Fenmora liczy kalorie i makroskładniki, także offline. Twoje dane są na twoim telefonie, a o synchronizacji i kopiach zapasowych decydujesz ty.",
  feedback: "Napisz do nas",
};
