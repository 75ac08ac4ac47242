import { act, fireEvent, render, screen } from "@testing-library/react-native";
import "@/i18n/i18n";
import { DraftBanner } from "./DraftBanner";

const onDiscard = jest.fn();
const banner = (visible: boolean) => (
  <DraftBanner visible={visible} onPreview={() => {}} onRestore={() => {}} onDiscard={onDiscard} />
);
const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));
const discardButton = () => screen.queryByRole("button", { name: "Discard" });

test("the banner shows once what lies under it, and comes and goes with the offer", () => {
  jest.useFakeTimers();
  const { rerender } = render(banner(false));
  expect(screen.queryByText("You have unsaved edits")).toBeNull();
  pass(200);
  rerender(banner(true));
  pass(250 + 260 + 1199);
  expect(discardButton()).toBeNull();
  pass(1);
  fireEvent.press(discardButton() ?? screen.root);
  expect(onDiscard).toHaveBeenCalledTimes(1);
  expect(discardButton()).toBeNull();

  rerender(banner(false));
  pass(260);
  expect(screen.queryByText("You have unsaved edits")).toBeNull();
  rerender(banner(true));
  pass(2000);
  expect(discardButton()).toBeNull();
  screen.getByRole("button", { name: "Restore" });
});
