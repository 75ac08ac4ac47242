import { fireEvent, render, screen } from "@testing-library/react-native";
import { haptics } from "@/platform/haptics";
import { Button } from "./Button";

test.each([
  ["pressed", {}, 1, 1],
  ["pressed while it loads", { loading: true }, 0, 0],
  ["pressed while disabled", { disabled: true }, 0, 0],
  ["pressed as a quiet one", { variant: "ghost" }, 1, 0],
] as const)("a button %s", (_case, props, presses, taps) => {
  const onPress = jest.fn();
  const tap = jest.spyOn(haptics, "tap").mockClear();
  render(<Button label="Save" onPress={onPress} {...props} />);
  const button = screen.getByRole("button", { name: "Save" });
  fireEvent(button, "pressIn");
  fireEvent.press(button);
  expect([onPress, tap].map((mock) => mock.mock.calls.length)).toEqual([presses, taps]);
});
