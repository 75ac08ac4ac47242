import "@/i18n/i18n";
import { fireEvent, screen } from "@testing-library/react-native";
import { Slot } from "expo-router";
import { renderRouter } from "expo-router/testing-library";
import { Button } from "@/ui/Button";
import { DropdownMenuHost, menuLeft, useDropdownMenuHost } from "./DropdownMenuHost";

test.each([
  ["left", { x: 100, width: 40 }, 200, 100],
  ["left", { x: 340, width: 40 }, 170, 222],
  ["right", { x: 300, width: 40 }, 170, 170],
  ["right", { x: 360, width: 40 }, 170, 222],
  ["right", { x: 20, width: 40 }, 384, 8],
] as const)("aligned %s to %j, a menu %d wide begins at %d", (align, anchor, width, expected) => {
  expect(menuLeft({ ...anchor, y: 0, height: 40 }, align, width, 400)).toBe(expected);
});

function Screen() {
  const { openMenu } = useDropdownMenuHost();
  const anchor = { x: 0, y: 0, width: 40, height: 40 };
  const items = [{ label: "Edit", icon: null, onPress: () => {} }];
  return <Button label="Menu" onPress={() => openMenu({ anchor, items, align: "left" })} />;
}

test("a screen reader doesn't reach the screen behind an open menu", () => {
  renderRouter({
    _layout: () => (
      <DropdownMenuHost>
        <Slot />
      </DropdownMenuHost>
    ),
    index: Screen,
  });
  const reached = () =>
    screen.getAllByRole(/button|menuitem/).map(({ props }) => props.accessibilityLabel);

  fireEvent.press(screen.getByRole("button", { name: "Menu" }));
  expect(reached()).toEqual(["Close", "Edit"]);
  fireEvent.press(screen.getByRole("button", { name: "Close" }));
  expect(reached()).toEqual(["Menu"]);
});
