import "@/i18n/i18n";
import { act, screen } from "@testing-library/react-native";
import { router, Stack } from "expo-router";
import { renderRouter } from "expo-router/testing-library";
import { CancelableBusyOverlay } from "./CancelableBusyOverlay";

test("it covers no other screen, and is there again with its own", async () => {
  renderRouter({
    _layout: () => <Stack />,
    index: () => <CancelableBusyOverlay visible message="Thinking" />,
    other: () => null,
  });
  const isCovered = () => screen.queryByText("Thinking") !== null;
  const follow = async (leave: () => void) => {
    await act(async () => leave());
    await act(() => jest.advanceTimersByTimeAsync(1000));
  };
  expect(isCovered()).toBe(true);
  await follow(() => router.push("/other"));
  expect(isCovered()).toBe(false);
  await follow(router.back);
  expect(isCovered()).toBe(true);
});
