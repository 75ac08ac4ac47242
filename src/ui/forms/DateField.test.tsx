import { fireEvent, render, screen, waitFor } from "@testing-library/react-native";
import { changeLanguage } from "@/i18n/i18n";
import { dateTimePicker } from "@/platform/dateTimePicker";
import { setPickedDate } from "@/platform/dateTimePicker.memory";
import { DateField } from "./DateField";

const pickDate = jest.spyOn(dateTimePicker, "pickDate");
const onChange = jest.fn();

beforeEach(() => jest.useFakeTimers({ now: Date.parse("2026-03-29T00:30+01:00") }));
afterEach(() => {
  jest.useRealTimers();
  jest.clearAllMocks();
});

test.each(["", "17.12.2026", "2026-02-30", "2026-13-01", "2026-12-17T10:00"])(
  "%j is no date, so the calendar opens on today",
  (value) => {
    render(<DateField value={value} onChange={onChange} placeholder="Any day" />);
    fireEvent.press(screen.getByText("Any day"));
    expect(pickDate).toHaveBeenCalledWith(expect.objectContaining({ value: "2026-03-29" }));
  },
);

test("shows the date in words and reports only a picked one", async () => {
  await changeLanguage("pl");
  const latest = new Date(2026, 11, 31, 23, 59);
  render(<DateField value="2026-12-17" onChange={onChange} maximumDate={latest} label="Data" />);
  const field = screen.getByRole("button", { name: "Data, czw., 17 grudnia 2026" });

  setPickedDate(null);
  fireEvent.press(field);
  expect(pickDate).toHaveBeenCalledWith({ value: "2026-12-17", max: "2026-12-31" });
  setPickedDate("2026-12-24");
  fireEvent.press(field);
  await waitFor(() => expect(onChange).toHaveBeenCalled());
  expect(onChange.mock.calls).toEqual([["2026-12-24"]]);
});
