import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { useState } from "react";
import "@/i18n/i18n";
import { NumberStepper, type NumberStepperProps } from "./NumberStepper";

type Options = Partial<NumberStepperProps> & { value: string };

let amount: string;

function Form({ value, ...options }: Options) {
  const [text, setText] = useState(value);
  amount = text;
  return (
    <NumberStepper
      label="Weight"
      unit="g"
      step={1}
      min={0}
      deltas={[10, -25]}
      {...options}
      value={text}
      onChange={setText}
    />
  );
}

const plus = () => screen.getByRole("button", { name: "Increase" });

function hold(milliseconds: number) {
  fireEvent(plus(), "pressIn");
  act(() => jest.advanceTimersByTime(milliseconds));
}

function release() {
  fireEvent(plus(), "pressOut");
  fireEvent(plus(), "press");
}

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each([
  [430, "1"],
  [440, "1"],
  [1250, "10"],
  [2150, "40"],
  [2240, "45"],
])("holding + for %d ms and letting go gives %s", (milliseconds, expected) => {
  render(<Form value="0" />);
  hold(milliseconds);
  release();
  act(() => jest.advanceTimersByTime(1000));
  expect(amount).toBe(expected);
});

test("a tap counts after a hold that ended beside the button", () => {
  render(<Form value="0" />);
  hold(440);
  fireEvent(plus(), "pressOut");
  hold(50);
  release();
  expect(amount).toBe("2");
});

test("a screen reader's press counts after a hold", () => {
  render(<Form value="0" />);
  hold(440);
  release();
  fireEvent.press(plus());
  expect(amount).toBe("2");
});

test.each<[string, Options, string, string, string]>([
  ["a text that ends in letters", { value: "12abc" }, "Increase", "13", "13"],
  ["no number", { value: "" }, "+10g", "10", "10"],
  ["the lowest amount", { value: "5", min: 1 }, "-25g", "1", "1"],
  ["the highest amount", { value: "99", max: 100 }, "+10g", "100", "100"],
  ["hundredths", { value: "0.5", step: 0.05, decimals: 2 }, "Increase", "0.55", "0.55"],
  [
    "a decimal place",
    { value: "70", step: 0.1, decimals: 1, deltas: [] },
    "Decrease",
    "69.9",
    "69.9",
  ],
])("steps from %s", (_case, options, button, expected, shown) => {
  render(<Form {...options} />);
  fireEvent.press(screen.getByRole("button", { name: button }));
  expect(amount).toBe(expected);
  expect(screen.getByText(shown)).toBeTruthy();
});

test("screen readers step the amount itself", () => {
  render(<Form value="12.5" />);
  const adjustable = screen.getByRole("slider", { name: "Weight", value: { text: "13 g" } });
  fireEvent(adjustable, "accessibilityAction", { nativeEvent: { actionName: "decrement" } });
  expect(amount).toBe("12");
});
