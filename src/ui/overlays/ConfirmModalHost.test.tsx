import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { Modal } from "react-native";
import "@/i18n/i18n";
import { ConfirmModalHost } from "./ConfirmModalHost";
import { type ConfirmAnswer, type ConfirmRequest, confirmWithToggle } from "./confirm";

const question = { title: "Remove plan", message: "All its weeks go with it." };
const toggle = { label: "Also remove its sessions", defaultValue: true };

function ask(request: ConfirmRequest): Promise<ConfirmAnswer> {
  let answer: Promise<ConfirmAnswer> | undefined;
  act(() => {
    answer = confirmWithToggle(request);
  });
  return answer as Promise<ConfirmAnswer>;
}

const press = (name: string) => () => fireEvent.press(screen.getByRole("button", { name }));
const goBack = () => fireEvent(screen.UNSAFE_getByType(Modal), "requestClose");

beforeEach(() => {
  jest.useFakeTimers();
  render(<ConfirmModalHost />);
});

test.each([
  ["confirmed", {}, press("Delete"), { confirmed: true, toggled: false }],
  ["cancelled", { toggle }, press("Cancel"), { confirmed: false, toggled: false }],
  ["left by going back", { toggle }, goBack, { confirmed: false, toggled: false }],
  ["confirmed with its switch on", { toggle }, press("Delete"), { confirmed: true, toggled: true }],
])("a question can be %s", async (_case, options, respond, expected) => {
  const answer = ask({ ...question, ...options });
  respond();
  expect(await answer).toEqual(expected);
  await act(() => jest.advanceTimersByTimeAsync(500));
  expect(screen.queryByText(question.title)).toBeNull();
});

test("a new question declines the open one and starts from its own default", async () => {
  const first = ask({ ...question, toggle: { ...toggle, defaultValue: false } });
  fireEvent.press(screen.getByRole("switch", { name: toggle.label }));
  const second = ask({ ...question, toggle: { ...toggle, defaultValue: false } });
  expect(await first).toEqual({ confirmed: false, toggled: false });
  press("Delete")();
  expect(await second).toEqual({ confirmed: true, toggled: false });
});
