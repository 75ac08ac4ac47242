export const deficitHistory = {
  title: "Historia deficytu",
  empty: "Nie ma jeszcze historii deficytu",
  cutStarted: "Redukcja od: {{date}}",
};
