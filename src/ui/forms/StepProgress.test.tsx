import { fireEvent, render, screen } from "@testing-library/react-native";
import { AccessibilityInfo } from "react-native";
import "@/i18n/i18n";
import { StepProgress } from "./StepProgress";

const steps = ["Product", "Amount", "Macros", "Summary"];

test.each([
  [2, 3, [1, 2, 3]],
  [3, 1, [1, 2, 3]],
  [2, undefined, [1, 2]],
])("at step %d with %s in reach, %j can be pressed", (current, maxReachable, pressable) => {
  const pressed: number[] = [];
  const reach = { maxReachable, onStepPress: (step: number) => pressed.push(step) };
  render(<StepProgress steps={steps} current={current} {...reach} />);
  for (const name of steps) fireEvent.press(screen.getByRole("button", { name: new RegExp(name) }));
  expect(pressed).toEqual(pressable);
});

test("a screen reader says each step that the user comes to", () => {
  const announce = jest.spyOn(AccessibilityInfo, "announceForAccessibility");
  const { rerender } = render(<StepProgress steps={steps} current={1} />);
  expect(announce).not.toHaveBeenCalled();
  rerender(<StepProgress steps={steps} current={2} />);
  expect(announce.mock.calls).toEqual([["STEP 2 OF 4, Amount"]]);
});
