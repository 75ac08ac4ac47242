import { act } from "@testing-library/react-native";
import { router, Stack } from "expo-router";
import { renderRouter } from "expo-router/testing-library";
import { useState } from "react";
import { useHeaderActions, useHeaderMenuStore } from "@/ui/header/headerActions";

const addFood = jest.fn();
const addDish = jest.fn();

function Foods() {
  useHeaderActions({ onAdd: addFood, filterable: true });
  return null;
}

function Dishes() {
  useHeaderActions({ onAdd: addDish });
  return null;
}

let leave = () => {};

function Transition() {
  const [isLeaving, setIsLeaving] = useState(false);
  leave = () => setIsLeaving(true);
  return (
    <>
      {!isLeaving && <Foods />}
      <Dishes />
    </>
  );
}

function offered() {
  const { onAdd, filterable } = useHeaderMenuStore.getState();
  return [onAdd, filterable];
}

test("the header has the actions of the screen with focus, and none without one", () => {
  renderRouter({ _layout: () => <Stack />, index: Foods, dishes: Dishes, other: () => null });
  expect(offered()).toEqual([addFood, true]);
  act(() => router.push("/dishes"));
  expect(offered()).toEqual([addDish, false]);
  act(() => router.back());
  expect(offered()).toEqual([addFood, true]);
  act(() => router.push("/other"));
  expect(offered()).toEqual([null, false]);
});

test("a screen that leaves late doesn't clear the next one's actions", () => {
  renderRouter({ index: Transition });
  expect(offered()).toEqual([addDish, false]);
  act(() => leave());
  expect(offered()).toEqual([addDish, false]);
});
