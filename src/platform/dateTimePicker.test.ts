import { DateTimePickerAndroid } from "@react-native-community/datetimepicker";

jest.mock("@react-native-community/datetimepicker", () => ({
  DateTimePickerAndroid: { open: jest.fn() },
}));

const { dateTimePicker } =
  jest.requireActual<typeof import("./dateTimePicker")>("./dateTimePicker");

type Options = Parameters<typeof DateTimePickerAndroid.open>[0];

function whenOpened(act: (options: Options) => void) {
  jest.mocked(DateTimePickerAndroid.open).mockImplementation(act);
}

afterEach(() => jest.useRealTimers());

test("a picked time is kept on the day when the clocks skip it", async () => {
  jest.useFakeTimers({ now: Date.parse("2026-03-29T12:00+02:00") });
  whenOpened(({ value, onValueChange }) => {
    const picked = new Date(value.getFullYear(), value.getMonth(), value.getDate(), 2, 30);
    onValueChange?.({ nativeEvent: { timestamp: picked.getTime(), utcOffset: 0 } }, picked);
  });
  const time = await dateTimePicker.pickTime({ hour: 8, minute: 0, is24Hour: true });
  expect(time).toEqual({ hour: 2, minute: 30 });
});

test("a picked day is a local date, and leaving the dialog gives null", async () => {
  whenOpened(({ value, onValueChange }) =>
    onValueChange?.({ nativeEvent: { timestamp: value.getTime(), utcOffset: 0 } }, value),
  );
  expect(await dateTimePicker.pickDate({ value: "2026-01-09" })).toBe("2026-01-09");
  whenOpened(({ onDismiss }) => onDismiss?.());
  expect(await dateTimePicker.pickDate({ value: "2026-01-09" })).toBeNull();
});
