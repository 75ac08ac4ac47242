import { act, renderHook } from "@testing-library/react-native";
import type { BasketItem } from "@/db/tables/basketItems";
import { useSimulationBasketStore } from "@/diet/basket/useSimulationBasketStore";
import { useSimulationTotals } from "./useSimulationTotals";

test("the basket counts on today alone, while it is shown, and without what is set aside", () => {
  const item = (kcal: number, active: boolean) =>
    ({ kcal, active, protein_g: 1, fat_g: 2, carbs_g: 3, fiber_g: 4 }) as BasketItem;
  const items = [item(300, true), item(50, false)];
  useSimulationBasketStore.setState({ items, previewActive: true });
  const { result, rerender } = renderHook(useSimulationTotals, { initialProps: true });
  expect(result.current).toMatchObject({ hasPreview: true, kcal: 300, fiber: 4 });

  act(() => useSimulationBasketStore.setState({ items: items.slice(1) }));
  expect(result.current).toMatchObject({ previewGated: true, hasPreview: false, kcal: 0 });

  act(() => useSimulationBasketStore.setState({ items }));
  rerender(false);
  expect(result.current).toMatchObject({ previewGated: false, hasPreview: false, kcal: 0 });
});
