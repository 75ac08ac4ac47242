/*
 * Checks that the review passes a changed weight on to its parent exactly once, although several
 * presses lead up to it. Fake timers control the waiting, so a delayed second call would be
 * noticed.
 */
import "@/i18n/i18n";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import type { AiEstimate, FoodEstimate } from "@/records/estimate.types";
import { AiEstimateReview } from "./AiEstimateReview";

const soup: FoodEstimate = {
  ...{ type: "food", name: "Soup", grams: 300, kcal: 150, protein: 6, fat: 3, carbs: 24, fiber: 3 },
  ...{ pieces: 2, warnings: ["atwater"] },
};

const press = (name: string) => fireEvent.press(screen.getByText(name));
const wait = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

test("a changed weight scales the estimate once, and no later one", async () => {
  jest.useFakeTimers();
  const onChange = jest.fn<void, [AiEstimate]>();
  const review = (estimate: AiEstimate) => (
    <AiEstimateReview {...{ estimate, onChange }} beforeKcal={0} targetKcal={null} />
  );
  const { rerender } = render(review(soup));
  press("Soup");
  await wait(500);
  press("+10g");
  press("Large (250g)");
  press("Medium (150g)");
  // The presses so far have only changed the open weight choice; closing it must report the last
  // one at once.
  expect(onChange).not.toHaveBeenCalled();

  // Without waiting, since the next press may log the soup.
  fireEvent.press(screen.getByRole("button", { name: "Close" }));
  // 150 g of the estimated 300 g halve the kcal and each macro, while the pieces and warnings
  // stay.
  const half = { ...soup, grams: 150, kcal: 75, protein: 3, fat: 1.5, carbs: 12, fiber: 1.5 };
  expect(onChange.mock.calls).toEqual([[half]]);
  // The parent hands back the scaled estimate and later the first one again; neither may trigger
  // another scaling.
  rerender(review(half));
  await wait(1000);
  rerender(review(soup));
  await wait(1000);
  expect(onChange).toHaveBeenCalledTimes(1);
});
