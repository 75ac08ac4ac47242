export const deficitHistory = {
  title: "Deficit history",
  empty: "No deficit history yet",
  cutStarted: "Cut started {{date}}",
} as const;
