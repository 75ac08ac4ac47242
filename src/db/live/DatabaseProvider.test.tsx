import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { StrictMode } from "react";
import { Text } from "react-native";
import { openDatabase } from "@/platform/database/openDatabase";
import { openTestDatabase } from "@/platform/database/openTestDatabase";
import { DatabaseProvider, useDatabase } from "./DatabaseProvider";

jest.mock("@/platform/database/openDatabase", () => ({ openDatabase: jest.fn() }));
const open = jest.mocked(openDatabase);

function Journal() {
  return <Text>{useDatabase() ? "journal" : ""}</Text>;
}

test("a failed start can be retried, and mounting again opens nothing", async () => {
  open.mockRejectedValueOnce(new Error("disk trouble"));
  open.mockImplementation(async () => openTestDatabase());
  const onOpen = jest.fn().mockRejectedValueOnce(new Error("bad migration"));
  const app = (
    <StrictMode>
      <DatabaseProvider
        onOpen={onOpen}
        renderFailure={({ error, retry }) => <Text onPress={retry}>{String(error)}</Text>}
      >
        <Journal />
      </DatabaseProvider>
    </StrictMode>
  );

  const { unmount } = render(app);
  fireEvent.press(await screen.findByText("Error: disk trouble"));
  fireEvent.press(await screen.findByText("Error: bad migration"));
  await screen.findByText("journal");
  unmount();
  render(app);
  await act(async () => {});
  screen.getByText("journal");

  expect(open).toHaveBeenCalledTimes(3);
  expect(onOpen).toHaveBeenCalledTimes(2);
});
