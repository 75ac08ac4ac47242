import { act, screen } from "@testing-library/react-native";
import * as Linking from "expo-linking";
import { Stack, usePathname } from "expo-router";
import { renderRouter } from "expo-router/testing-library";
import { useState } from "react";
import { Text } from "react-native";
import { appInfo } from "@/platform/appInfo";
import { useRouteParams } from "@/ui/screen/useRouteParams";
import { redirectSystemPath } from "./redirectSystemPath";

let openGate: () => void;

function Layout() {
  const [isOpen, setIsOpen] = useState(false);
  openGate = () => setIsOpen(true);
  return isOpen ? <Stack /> : null;
}

function Screen() {
  return <Text testID="place">{JSON.stringify([usePathname(), useRouteParams()])}</Text>;
}

test.each([
  ["fenmora://s/12#key", ["/s/12", { id: "12", "#": "key" }]],
  ["fenmora://import?data=a%26b%3Dc&type=x", ["/import", { data: "a&b=c", type: "x" }]],
  ["fenmora:///", ["/", {}]],
  ["https://example.com/s/12#key", ["/s/12", { id: "12", "#": "key" }]],
  ["https://example.com/app/s/12#key", ["/s/12", { id: "12", "#": "key" }]],
  ["https://example.com/app/import?type=x&data=y", ["/import", { data: "y", type: "x" }]],
  ["https://example.com/mail?userId=u&secret=z", ["/verify", { secret: "z", userId: "u" }]],
])("%s, opened before there is a screen, arrives whole", async (url, place) => {
  appInfo.extra = {
    shareLinkBase: "https://example.com/app/import",
    verifyLinkBase: "https://example.com/mail",
  };
  const listen = jest.spyOn(Linking, "addEventListener");
  renderRouter({
    _layout: Layout,
    "+native-intent": { redirectSystemPath } as never,
    index: Screen,
    import: Screen,
    verify: Screen,
    "s/[id]": Screen,
  });
  const [, receiveLink] = listen.mock.lastCall ?? [];
  await act(async () => receiveLink?.({ url }));
  act(openGate);
  expect(JSON.parse(screen.getByTestId("place").props.children)).toEqual(place);
});
