import { act, renderHook } from "@testing-library/react-native";
import { useBasketFabVisibility } from "./useBasketFabVisibility";

let mockPath = "/history";
jest.mock("expo-router", () => ({ usePathname: () => mockPath }));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test("the button says what it is for when the basket fills, and not at each further item", () => {
  const { result, rerender } = renderHook(useBasketFabVisibility, {
    initialProps: { itemsLength: 0, suppressHint: false, onHintShow: () => {} },
  });
  const setCount = (itemsLength: number, suppressHint = false) =>
    rerender({ itemsLength, suppressHint, onHintShow: () => {} });
  const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));
  expect(result.current).toMatchObject({ visible: false, rendered: false });

  setCount(1);
  expect(result.current).toMatchObject({ visible: true, rendered: true, showHint: false });
  wait(600);
  expect(result.current.showHint).toBe(true);
  act(() => result.current.setShowHint(false));
  setCount(2);
  wait(600);
  expect(result.current.showHint).toBe(false);

  setCount(0);
  expect(result.current).toMatchObject({ visible: false, rendered: true });
  wait(300);
  expect(result.current.rendered).toBe(false);
  setCount(1, true);
  wait(600);
  expect(result.current.showHint).toBe(false);
  mockPath = "/add-entry";
  setCount(2);
  expect(result.current.visible).toBe(false);
});
