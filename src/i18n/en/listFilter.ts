export const listFilter = {
  title: "Filter and sort",
  apply: "Apply",
  clear: "Clear all",
  adjust: "Adjust filters",
  tags: "Tags",
  from: "From",
  to: "To",
  sort: "Sort by",
  dirDesc: "Descending",
  dirAsc: "Ascending",
} as const;
