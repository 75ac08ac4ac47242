import { act, fireEvent, screen } from "@testing-library/react-native";
import { router, Stack } from "expo-router";
import { renderRouter } from "expo-router/testing-library";
import "@/i18n/i18n";
import { Button } from "@/ui/Button";
import { useToastStore } from "@/ui/overlays/ToastHost";
import { type Leave, useSaveGuard } from "./useSaveGuard";

let finish: (leave: Leave) => void;
const store = jest.fn((_food: string) => new Promise<Leave>((resolve) => (finish = resolve)));

function Form() {
  const { save, isSaving } = useSaveGuard(store);
  return <Button label={isSaving ? "Saving" : "Save"} onPress={() => save("Oats")} />;
}

let app: ReturnType<typeof renderRouter>;
const press = () => fireEvent.press(screen.getByRole("button", { name: /Save|Saving/ }));
const open = (path: "/list" | "/form" | "/other") => act(() => router.push(path));
const goBack = () => act(() => router.back());
const finishWith = (leave: Leave) => act(async () => finish(leave));

beforeEach(() => {
  store.mockClear();
  const other = () => null;
  app = renderRouter({ _layout: () => <Stack />, index: other, list: other, form: Form, other });
  open("/list");
  open("/form");
});

test.each([
  ["waits", () => {}],
  ["goes back", goBack],
])("a form is saved and left once when the user %s", async (_case, leaveEarly) => {
  press();
  press();
  leaveEarly();
  await finishWith(router.back);
  expect(app.getPathname()).toBe("/list");
  expect(store.mock.calls).toEqual([["Oats"]]);
});

test("a form that was saved under another screen is left when that has gone", async () => {
  press();
  open("/other");
  await finishWith(router.back);
  expect(app.getPathname()).toBe("/other");
  goBack();
  expect(app.getPathname()).toBe("/list");
});

test("a form can be saved again when it stays open, fails, or is returned to", async () => {
  press();
  await finishWith(false);
  press();
  await finishWith(() => router.push("/other"));
  expect(app.getPathname()).toBe("/other");
  goBack();

  jest.spyOn(console, "warn").mockImplementation();
  store.mockImplementationOnce(() => {
    throw new Error("full");
  });
  await act(async () => press());
  expect(useToastStore.getState().current?.message).toBe("Couldn't save. Please try again.");
  press();
  expect(store).toHaveBeenCalledTimes(4);
});
