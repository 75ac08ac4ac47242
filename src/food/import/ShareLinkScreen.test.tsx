import { act, fireEvent, screen } from "@testing-library/react-native";
import "@/i18n/i18n";
import { router } from "expo-router";
import * as resolving from "@/cloud/share/resolveShareId";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { openScreens } from "@/shell/testing/openScreens";
import { ShareLinkScreen } from "./ShareLinkScreen";

const KEY = "k".repeat(43);
const resolve = jest.spyOn(resolving, "resolveShareId");

const open = async (link: string) =>
  openScreens(
    await openAppDatabase(),
    { "s/[id]": ShareLinkScreen, import: () => null, about: () => null },
    [link],
  );

test("a link that the network failed is tried again, and gives way to what was shared", async () => {
  resolve.mockResolvedValueOnce({ ok: false, reason: "network" });
  const app = await open(`/s/abcd1234?k=${KEY}`);
  expect(resolve).toHaveBeenCalledWith("abcd1234", KEY);

  let answer: (share: resolving.ResolvedShare) => void = () => {};
  resolve.mockReturnValueOnce(new Promise((settle) => (answer = settle)));
  fireEvent.press(screen.getByRole("button", { name: "Try again" }));
  expect(screen.getByText("Opening shared link…")).toBeOnTheScreen();

  // What the user has opened meanwhile stays.
  await act(async () => router.push("/about"));
  await act(async () => answer({ ok: true, type: "dish", data: "eyJ2IjoxfQ" }));
  expect(app.getPathname()).toBe("/about");
  await act(async () => router.back());
  expect(app.getPathnameWithParams()).toBe("/import?type=dish&data=eyJ2IjoxfQ");
  await act(async () => router.back());
  expect(app.getPathname()).toBe("/");
});

test("a link that leads nowhere says so and can only be left", async () => {
  resolve.mockRestore();
  const app = await open("/s/abc-1234");
  expect(screen.getByRole("alert")).toHaveTextContent(/doesn't exist/);
  expect(screen.queryByRole("button", { name: "Try again" })).toBeNull();
  await act(async () => fireEvent.press(screen.getByRole("button", { name: "Got it" })));
  expect(app.getPathname()).toBe("/");
});
