import { renderHook } from "@testing-library/react-native";
import Pencil from "lucide-react-native/icons/pencil";
import { i18n } from "@/i18n/i18n";
import { useMenuItems } from "./useMenuItems";

const MENU = {
  edit: { labelKey: "common.edit", Icon: Pencil },
  remove: { labelKey: "common.delete", Icon: Pencil, destructive: true },
} as const;

test("the items stay the same until others are offered, and run what is current", () => {
  const [first, second, remove] = [jest.fn(), jest.fn(), jest.fn()];
  const { result, rerender } = renderHook(
    (runs: Parameters<typeof useMenuItems<keyof typeof MENU>>[1]) => useMenuItems(MENU, runs),
    { initialProps: { edit: first, remove: null } },
  );
  const items = result.current;
  rerender({ edit: second, remove: null });
  expect(result.current).toBe(items);
  items[0]?.onPress();
  expect([first.mock.calls.length, second.mock.calls.length]).toEqual([0, 1]);

  rerender({ edit: false, remove });
  expect(result.current).toMatchObject([{ label: i18n.t("common.delete"), destructive: true }]);
});
