import { fireEvent, render, screen } from "@testing-library/react-native";
import "@/i18n/i18n";
import { AmountCard } from "./AmountCard";

const onChange = jest.fn();
beforeEach(() => onChange.mockClear());

const weight = {
  label: "Weight",
  onChange,
  unit: "g",
  step: 1,
  min: 1,
  deltas: [10],
  presets: [
    { labelKey: "addEntry.weightPresetMedium", value: 150 },
    { labelKey: "addEntry.weightPresetLarge", value: 250 },
  ],
  sliderTicks: [0, 100, 400],
  sliderStep: 5,
  showKcalAndPieces: true,
  pieceCount: 1,
  onChangePieces: onChange,
} as const;

test.each([
  ["149.6", 52.46, ["Medium (150g)"], "52.5"],
  ["149.4", null, [], "—"],
])("of %s g and %j kcal it marks %j and says %s", (value, per100gKcal, marked, kcal) => {
  render(<AmountCard {...weight} value={value} per100gKcal={per100gKcal} />);
  const buttons = screen.queryAllByRole("button", { selected: true });
  expect(buttons).toEqual(marked.map((name) => screen.getByRole("button", { name })));
  expect(screen.getByText(kcal)).toBeTruthy();
});

test("every control hands back the new amount as text", () => {
  render(<AmountCard {...weight} value="147" per100gKcal={null} />);
  const slider = screen.getByRole("slider", { name: "Weight", value: { text: "147g" } });
  fireEvent.press(screen.getByText("+10g"));
  fireEvent(slider, "accessibilityAction", { nativeEvent: { actionName: "increment" } });
  fireEvent.press(screen.getByText("Large (250g)"));
  const pieces = screen.getByRole("slider", { name: "Pieces" });
  fireEvent(pieces, "accessibilityAction", { nativeEvent: { actionName: "increment" } });
  expect(onChange.mock.calls).toEqual([["157"], ["150"], ["250"], [2]]);
});

test.each([
  ["900", "increment", []],
  ["900", "decrement", [["400"]]],
  ["5", "decrement", [["1"]]],
])("from %s g, the slider's %s gives %j", (value, actionName, expected) => {
  render(<AmountCard {...weight} value={value} per100gKcal={null} />);
  const slider = screen.getByRole("slider", { name: "Weight", value: { text: `${value}g` } });
  fireEvent(slider, "accessibilityAction", { nativeEvent: { actionName } });
  expect(onChange.mock.calls).toEqual(expected);
});
