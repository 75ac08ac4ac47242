import { fireEvent, render, screen } from "@testing-library/react-native";
import { ScrollView } from "react-native";
import "@/i18n/i18n";
import { NO_TAG_ID } from "@/values/noTagId";
import { TagChipPicker, type TagChipPickerProps } from "./TagChipPicker";

const tags = [
  { id: "a", name: "Lunch", color: "green" },
  { id: "b", name: "Dinner", color: "no colour" },
];
const onChange = jest.fn();

test.each<[string, Partial<TagChipPickerProps>, string[], string, unknown]>([
  ["several", { multiValue: [] }, [], "No tag", [NO_TAG_ID]],
  ["several", { multiValue: ["b", NO_TAG_ID] }, ["No tag", "Dinner"], "No tag", ["b"]],
  ["several", { multiValue: ["b", "a", "b"] }, ["Lunch", "Dinner"], "Dinner", ["a"]],
  ["one", { value: null }, ["No tag"], "Lunch", "a"],
  ["one", { value: "a" }, ["Lunch"], "Lunch", "a"],
  ["one", { value: "deleted" }, [], "No tag", null],
])("choosing %s of %j", (_mode, choice, selected, pressed, expected) => {
  render(<TagChipPicker tags={tags} onChange={onChange} onChangeMulti={onChange} {...choice} />);
  const chips = screen.queryAllByRole("button", { selected: true });
  expect(chips).toEqual(selected.map((name) => screen.getByRole("button", { name })));
  fireEvent.press(screen.getByText(pressed));
  expect(onChange).toHaveBeenLastCalledWith(expected);
});

test("the chosen tag shows when the row appears, however many stand before it", () => {
  render(<TagChipPicker tags={tags} value="b" gutter={20} />);
  const row = screen.UNSAFE_getByType(ScrollView);
  const layout = (x: number, width: number) => ({ nativeEvent: { layout: { x, width } } });
  fireEvent(screen.getByText("Dinner"), "layout", layout(300, 80));
  fireEvent(row, "layout", layout(0, 320));
  expect(row.instance.scrollTo).toHaveBeenCalledWith({ x: 80, animated: false });
});
