import { act, screen } from "@testing-library/react-native";
import { router, useNavigation } from "expo-router";
import { Tabs } from "expo-router/js-tabs";
import { renderRouter } from "expo-router/testing-library";
import { useCallback, useState } from "react";
import { Text } from "react-native";
import { useHeaderMenu } from "@/ui/header/useHeaderMenu";
import { useRouteParams } from "@/ui/screen/useRouteParams";
import { ScreenStack } from "./ScreenStack";

const Screen = () => null;

const routes = {
  _layout: () => <ScreenStack />,
  "(tabs)/_layout": () => <Tabs />,
  "(tabs)/index": Screen,
  "(tabs)/events": Screen,
  profile: Screen,
  settings: Screen,
};

test.each<[what: string, link: string, steps: (() => void)[], stack: string[], path: string]>([
  ["back from a lone screen", "/settings", [() => router.back()], ["(tabs)"], "/"],
  [
    "a tab, from screens without tabs under them",
    "/settings",
    [() => router.push("/profile"), () => router.navigate("/events")],
    ["(tabs)"],
    "/events",
  ],
  [
    "a tab that is pushed over another screen",
    "/",
    [() => router.push("/profile"), () => router.push("/events?add=event")],
    ["(tabs)"],
    "/events?add=event",
  ],
  [
    "a redirection to the tabs",
    "/",
    [() => router.push("/profile"), () => router.replace("/")],
    ["(tabs)"],
    "/",
  ],
  [
    "a screen that is open under another one",
    "/",
    [
      () => router.push("/profile"),
      () => router.push("/settings"),
      () => router.navigate("/profile"),
    ],
    ["(tabs)", "profile"],
    "/profile",
  ],
  [
    "a screen that is pushed twice",
    "/profile",
    [() => router.push("/settings"), () => router.push("/profile")],
    ["profile", "settings", "profile"],
    "/profile",
  ],
  [
    "a link that is tapped twice before its screen shows",
    "/",
    [() => router.push("/profile?id=1"), () => router.push("/profile?id=1")],
    ["(tabs)", "profile"],
    "/profile?id=1",
  ],
])("%s", (_what, link, steps, stack, path) => {
  const app = renderRouter(routes, { initialUrl: link });
  for (const step of steps) act(step);
  const root = app.getRouterState()?.routes[0]?.state;
  expect(root?.routes.map(({ name }) => name)).toEqual(stack);
  expect(app.getPathnameWithParams()).toBe(path);
});

function Form() {
  const { id = "nothing" } = useRouteParams();
  const [loadedId] = useState(id);
  const header = useCallback(() => <Text>{`Header of ${id}`}</Text>, [id]);
  useHeaderMenu(useNavigation(), () => ({ header }));
  return <Text>{`${loadedId} is saved as ${id}`}</Text>;
}

test("a link to an open form starts it afresh, but only for another record", () => {
  renderRouter({ ...routes, profile: Form }, { initialUrl: "/profile" });
  const form = screen.getByText("nothing is saved as nothing");
  act(() => router.navigate("/profile"));
  expect(screen.getByText("nothing is saved as nothing")).toBe(form);
  act(() => router.navigate("/profile?id=pear"));
  screen.getByText("pear is saved as pear");
  screen.getByText("Header of pear");
});
