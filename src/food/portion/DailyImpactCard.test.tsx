import { render, screen, within } from "@testing-library/react-native";
import "@/i18n/i18n";
import { DailyImpactCard } from "./DailyImpactCard";

const grams = { fat: 40, carbs: 0, protein: 0, fiber: 0 };
const targets = { fat: 65, carbs: null, protein: null, fiber: null };

test("a screen reader finds a bar's amounts where its number stands", () => {
  const macros = { before: grams, entry: grams, targets };
  render(<DailyImpactCard beforeKcal={1500} entryKcal={442.5} targetKcal={2000} macros={macros} />);
  const rows = screen.getAllByRole("progressbar");
  expect(rows.map((row) => row.props["aria-valuetext"])).toEqual([
    "1500 kcal + 443 kcal of 2000 kcal, 57 kcal left",
    "40 g + 40 g of 65 g, 15 g over",
  ]);
  for (const [index, number] of ["57 kcal", "−15 g"].entries()) {
    expect(within(rows[index] as (typeof rows)[0]).getByText(number)).toBeOnTheScreen();
  }
});
