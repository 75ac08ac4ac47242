import { act, renderHook } from "@testing-library/react-native";
import { useSheetOpening } from "./useSheetOpening";

test("a sheet keeps its record at a second tap and while it closes", () => {
  const { result } = renderHook(() => useSheetOpening("nothing"));
  const open = (subject: string) => act(() => result.current.open(subject));
  open("apple");
  open("pear");
  expect(result.current).toMatchObject({ visible: true, subject: "apple" });
  act(() => result.current.close());
  expect(result.current).toMatchObject({ visible: false, subject: "apple" });
  open("pear");
  expect(result.current).toMatchObject({ visible: true, subject: "pear" });
});
