import { act, fireEvent, screen } from "@testing-library/react-native";
import { router, Stack, useIsFocused } from "expo-router";
import { renderRouter } from "expo-router/testing-library";
import { useEffect, useState } from "react";
import "@/i18n/i18n";
import { keyValueStorage } from "@/platform/storage/keyValueStorage";
import { HintSheet } from "./HintSheet";
import { useHintsStore } from "./hints";

const onVisibleChange = jest.fn();

let closeForm: () => void;

function Plans({ hasForm = false }) {
  const isFocused = useIsFocused();
  const [isHeldBack, setIsHeldBack] = useState(false);
  // A link to a form opens it once the screen is in front.
  useEffect(() => setIsHeldBack(hasForm && isFocused), [hasForm, isFocused]);
  closeForm = () => setIsHeldBack(false);
  const texts = { title: "Plans", body: "…" };
  return <HintSheet hintId="plansTab" {...texts} {...{ isHeldBack, onVisibleChange }} />;
}

beforeEach(() => onVisibleChange.mockClear());

const shown = () => onVisibleChange.mock.calls.flat();

test("a hint shows until it is dismissed, and again once its screen has focus after a reset", async () => {
  renderRouter({ _layout: () => <Stack />, index: () => <Plans />, settings: () => null });
  await act(() => useHintsStore.restored);
  expect(shown()).toEqual([false, true]);

  fireEvent.press(screen.getByRole("switch", { name: "Do not show me again" }));
  fireEvent.press(screen.getByRole("button", { name: "Got it" }));
  expect(shown()).toEqual([false, true, false]);
  await act(() => jest.advanceTimersByTimeAsync(0));
  const stored = JSON.parse((await keyValueStorage.get("fenmora-hints")) ?? "{}");
  expect(stored.state).toEqual({ dismissed: ["plansTab"] });

  act(() => router.push("/settings"));
  act(() => useHintsStore.getState().reset());
  expect(shown()).toEqual([false, true, false]);
  await act(async () => router.back());
  expect(shown()).toEqual([false, true, false, true]);
});

test("a hint follows the form that the user came for, also once it was brought back", async () => {
  useHintsStore.getState().reset();
  renderRouter({ _layout: () => <Stack />, index: () => <Plans hasForm />, settings: () => null });
  await act(() => useHintsStore.restored);
  expect(shown()).toEqual([false]);
  await act(async () => closeForm());
  expect(shown()).toEqual([false, true]);

  fireEvent.press(screen.getByRole("switch", { name: "Do not show me again" }));
  fireEvent.press(screen.getByRole("button", { name: "Got it" }));
  act(() => router.push("/settings"));
  act(() => useHintsStore.getState().reset());
  await act(async () => router.back());
  expect(shown()).toEqual([false, true, false]);
  await act(async () => closeForm());
  expect(shown()).toEqual([false, true, false, true]);
});
