import { act, fireEvent, screen } from "@testing-library/react-native";
import { router, Stack } from "expo-router";
import { renderRouter } from "expo-router/testing-library";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { withDatabase } from "@/db/testing/withDatabase";
import "@/i18n/i18n";
import { EventsScreen } from "@/training/events/EventsScreen";
import { DropdownMenuHost } from "@/ui/overlays/DropdownMenuHost";
import { FABHost, useFab } from "./FABHost";
import { TabsLayout } from "./TabsLayout";

const ACTIONS = [{ label: "Of today", icon: null, onPress: () => {} }];

function Today() {
  useFab({ actions: ACTIONS });
  return null;
}

const settle = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

test("a tab drawn ahead keeps to itself until it is visited, and then serves the link first", async () => {
  const db = await openAppDatabase();
  const Database = withDatabase(db);
  renderRouter(
    {
      _layout: () => <Stack screenOptions={{ headerShown: false }} />,
      "(tabs)/_layout": TabsLayout,
      "(tabs)/index": Today,
      "(tabs)/dishes": () => null,
      "(tabs)/add": () => null,
      "(tabs)/events": EventsScreen,
      "(tabs)/stats": () => null,
    },
    {
      wrapper: ({ children }) => (
        <Database>
          <FABHost>
            <DropdownMenuHost>{children}</DropdownMenuHost>
          </FABHost>
        </Database>
      ),
    },
  );
  const noEvents = () => screen.queryByText("No events yet", { includeHiddenElements: true });
  const hint = () => screen.queryByText("Your events and plans");
  await settle(2000);
  expect(noEvents()).toBeNull();
  for (let second = 0; second < 8; second++) await settle(1000);
  expect(noEvents()).not.toBeNull();
  expect(hint()).toBeNull();
  fireEvent.press(screen.getByRole("button", { name: "Add" }));
  await settle(0);
  fireEvent.press(screen.getByText("Of today"));
  await settle(1000);

  await act(async () => router.push("/events?add=event"));
  await settle(1000);
  expect(hint()).toBeNull();
  fireEvent.press(screen.getByRole("button", { name: "Close" }));
  await settle(1000);
  expect(hint()).not.toBeNull();
});
