import { act, renderHook } from "@testing-library/react-native";
import { useSheetOpening } from "./useSheetOpening";

test("a form starts afresh at each opening, but not for a second tap", () => {
  const { result } = renderHook(() => useSheetOpening("nothing"));
  const open = (subject: string) => act(() => result.current.open(subject));
  open("apple");
  open("apple");
  expect(result.current).toMatchObject({ opening: 1, visible: true, subject: "apple" });
  act(() => result.current.close());
  open("pear");
  expect(result.current).toMatchObject({ opening: 2, visible: true, subject: "pear" });
});
