/**
 * Polish texts for opening a shared link, with one message per kind of failure. Just the network
 * message suggests trying again; an expired link or one with a bad key calls for a new link.
 */
export const shareLink = {
  title: "Udostępniony link",
  resolving: "Otwieram link…",
  notFoundMessage: "Ten link nie istnieje. Sprawdź, czy jest skopiowany w całości.",
  expiredMessage: "Ten link wygasł. Poproś o nowy.",
  networkMessage: "Nie udało się otworzyć linku. Sprawdź połączenie i spróbuj ponownie.",
  invalidKeyMessage:
    "Ten link jest niepełny lub uszkodzony (brakuje klucza albo jest błędny). Poproś o nowy.",
  retry: "Spróbuj ponownie",
};
