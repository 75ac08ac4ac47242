import { act, fireEvent, screen } from "@testing-library/react-native";
import { router } from "expo-router";
import { Tabs } from "expo-router/js-tabs";
import { renderRouter } from "expo-router/testing-library";
import { useEventsLink } from "./useEventsLink";

const followed: object[] = [];

function Events() {
  useEventsLink((link) => followed.push(link));
  return null;
}

test("each link is followed once, also the same one again", () => {
  const links = () => followed.splice(0);
  const app = renderRouter(
    { _layout: () => <Tabs />, index: () => null, events: Events },
    { initialUrl: "/events?tab=sessions" },
  );
  expect(links()).toEqual([{ tab: "sessions" }]);

  act(() => router.push("/events?add=event"));
  expect(links()).toEqual([{ add: "event" }]);
  act(() => router.push("/"));
  fireEvent.press(screen.getByText("events"));
  expect(app.getPathname()).toBe("/events");
  expect(links()).toEqual([]);
  act(() => router.push("/events?add=event"));
  expect(links()).toEqual([{ add: "event" }]);
});
