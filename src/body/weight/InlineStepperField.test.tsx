import { fireEvent, render, screen } from "@testing-library/react-native";
import { AccessibilityInfo } from "react-native";
import "@/i18n/i18n";
import { InlineStepperField } from "./InlineStepperField";

test("a screen reader says what a button has set, and no typed text again", () => {
  const announce = jest.spyOn(AccessibilityInfo, "announceForAccessibility");
  const onChange = jest.fn();
  const range = { step: 0.1, min: 0, max: 100, decimals: 1 };
  render(<InlineStepperField label="Muscle" value="42.5" onChange={onChange} {...range} />);
  fireEvent.changeText(screen.getByLabelText("Muscle"), "43");
  fireEvent.press(screen.getByRole("button", { name: "Increase" }));
  expect(onChange.mock.calls).toEqual([["43"], ["42.6"]]);
  expect(announce.mock.calls).toEqual([["42.6"]]);
});
