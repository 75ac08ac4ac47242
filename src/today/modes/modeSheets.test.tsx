import { act, fireEvent, render, screen } from "@testing-library/react-native";
import "@/i18n/i18n";
import { defaultProfile } from "@/records/defaultProfile";
import { PreEventModeSheet } from "./PreEventModeSheet";
import { RecoveryEndModal } from "./RecoveryEndModal";

beforeEach(() => {
  jest.useFakeTimers({ now: new Date("2026-06-06T10:00"), doNotFake: ["setImmediate"] });
  jest.spyOn(console, "warn").mockImplementation();
});
afterEach(() => jest.useRealTimers());

const settle = () => act(() => new Promise(setImmediate));
const fullDisk = () => Promise.reject(new Error("disk full"));

async function press(name: string) {
  fireEvent.press(screen.getByRole("button", { name }));
  await settle();
}

test("pre-event mode stays on while the events of its day would start it again", async () => {
  const events = { onUpdate: jest.fn(async () => {}), onClose: jest.fn() };
  const onEnd = jest.fn(async () => {}).mockImplementationOnce(fullDisk);
  const profile = {
    ...defaultProfile,
    pre_event_active: true,
    pre_event_date: "2026-06-07",
    pre_event_tier: "long",
  } as const;
  render(<PreEventModeSheet visible profile={profile} events={[]} onEnd={onEnd} {...events} />);
  await settle();
  screen.getByText("Jun 5 – Jun 6 · Carb load · 10 g/kg carbs · fiber 15 g");

  await press("End pre-event mode");
  expect(events.onUpdate).not.toHaveBeenCalled();
  await press("End pre-event mode");
  expect(events.onUpdate).toHaveBeenCalledWith({ pre_event_active: false });
  expect(events.onClose).toHaveBeenCalledTimes(1);
});

test("to close the question about the end of recovery means to keep it", async () => {
  const onKeep = jest.fn(async () => {}).mockImplementationOnce(fullDisk);
  const onResume = jest.fn(async () => {});
  render(<RecoveryEndModal visible recoveryDays={3} onKeep={onKeep} onResume={onResume} />);
  await settle();

  await press("Close");
  // It was not saved: the question is still open.
  await press("Close");
  expect(onKeep).toHaveBeenCalledTimes(2);
  expect(onResume).not.toHaveBeenCalled();
});
