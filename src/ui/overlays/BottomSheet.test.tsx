import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { NavigationContext } from "expo-router/react-navigation";
import { type ContextType, useState } from "react";
import { Modal, Text } from "react-native";
import { State } from "react-native-gesture-handler";
import { fireGestureHandler, getByGestureTestId } from "react-native-gesture-handler/jest-utils";
import "@/i18n/i18n";
import { BottomSheet } from "./BottomSheet";

const PANEL_HEIGHT = 600;
const STEP_MS = 50;
const onClose = jest.fn();
let setVisible: (visible: boolean) => void;
let bodies = 0;

function Body() {
  const [number] = useState(() => ++bodies);
  return <Text>{`Body ${number}`}</Text>;
}

function Screen() {
  const [visible, set] = useState(false);
  setVisible = set;
  const close = () => {
    onClose();
    set(false);
  };
  return (
    <BottomSheet visible={visible} title="Meal" onClose={close}>
      <Body />
    </BottomSheet>
  );
}

beforeEach(() => {
  jest.useFakeTimers();
  bodies = 0;
  render(<Screen />);
});

/** In steps, because React draws only at the end of each. */
async function wait(ms: number) {
  for (let passed = 0; passed < ms; passed += STEP_MS) {
    await act(() => jest.advanceTimersByTimeAsync(STEP_MS));
  }
}

async function open() {
  act(() => setVisible(true));
  await wait(STEP_MS);
}

async function openFully() {
  await open();
  fireEvent(screen.UNSAFE_getByType(Modal), "show");
  const layout = { nativeEvent: { layout: { height: PANEL_HEIGHT } } };
  fireEvent(screen.getByText("Meal"), "layout", layout);
  await wait(1500);
}

function drag(translationY: number, velocityY: number) {
  act(() =>
    fireGestureHandler(getByGestureTestId("sheet-handle"), [
      { state: State.BEGAN },
      { state: State.ACTIVE, translationY: 0 },
      { translationY, velocityY },
      { state: State.END, translationY, velocityY },
    ]),
  );
}

const isOpen = () => screen.queryByText(/^Body/) !== null;

test("it is gone after its slide out, and its body starts anew", async () => {
  await openFully();
  fireEvent.press(screen.getByRole("button", { name: "Close" }));
  expect(isOpen()).toBe(true);
  // The spring itself ends later, and must not end the next opening.
  await wait(450);
  expect(isOpen()).toBe(false);
  await openFully();
  expect(screen.getByText("Body 2")).toBeTruthy();
});

test("opened again on its way out it comes back as it was", async () => {
  await openFully();
  act(() => setVisible(false));
  await wait(100);
  act(() => setVisible(true));
  await wait(1500);
  expect(screen.getByText("Body 1")).toBeTruthy();
});

test("closed before it has appeared it doesn't stay", async () => {
  await open();
  act(() => setVisible(false));
  await wait(1500);
  expect(isOpen()).toBe(false);
});

test.each([
  [100, 300, false],
  [150, -100, true],
  [181, 0, false],
  [179, 0, true],
  [-100, 0, true],
])("dragged by %d at %d px/s it stays: %s", async (distance, velocity, stays) => {
  await openFully();
  onClose.mockClear();
  drag(distance, velocity);
  await wait(1500);
  expect(isOpen()).toBe(stays);
  expect(onClose).toHaveBeenCalledTimes(stays ? 0 : 1);
  expect(bodies).toBe(1);
});

test("let go far down it slides out, and is gone once it is out of sight", async () => {
  await openFully();
  drag(400, -100);
  await wait(STEP_MS);
  expect(isOpen()).toBe(true);
  await wait(250);
  expect(isOpen()).toBe(false);
});

test("a held handle doesn't keep a closed sheet", async () => {
  await openFully();
  act(() => setVisible(false));
  await wait(50);
  drag(-100, 0);
  await wait(1500);
  expect(isOpen()).toBe(false);
});

test("it is away while another screen is in front of its own", async () => {
  let isFocused = true;
  const listeners: (() => void)[] = [];
  const navigation = {
    isFocused: () => isFocused,
    addListener(_event: string, listener: () => void) {
      listeners.push(listener);
      return () => {};
    },
  };
  const focus = (isNow: boolean) => {
    isFocused = isNow;
    act(() => listeners.forEach((listener) => void listener()));
  };
  render(<Screen />, {
    wrapper: ({ children }) => (
      <NavigationContext value={navigation as unknown as ContextType<typeof NavigationContext>}>
        {children}
      </NavigationContext>
    ),
  });
  await openFully();
  focus(false);
  await wait(1500);
  expect(isOpen()).toBe(false);
  focus(true);
  await wait(STEP_MS);
  expect(isOpen()).toBe(true);
});
