import { act, renderHook } from "@testing-library/react-native";
import { Appearance, useColorScheme } from "react-native";
import { keyValueStorage } from "@/platform/storage/keyValueStorage";
import { useColors, useSystemScheme, useThemeStore } from "./theme";

test.each([
  ["system", "dark", "#141210"],
  ["system", "unspecified", "#f1efec"],
  ["light", "dark", "#f1efec"],
  ["one of a later version" as never, "dark", "#141210"],
] as const)("with the theme %s on a device in %s the screen is %s", (theme, device, bg) => {
  jest.mocked(useColorScheme).mockReturnValue(device);
  act(() => useThemeStore.getState().setTheme(theme));
  expect(renderHook(useColors).result.current.bg).toBe(bg);
});

test("the system's own dialogs follow the theme, and the device where that says so", () => {
  const setScheme = jest.spyOn(Appearance, "setColorScheme");
  const { setTheme } = useThemeStore.getState();
  act(() => setTheme("dark"));
  renderHook(useSystemScheme);
  act(() => setTheme("system"));
  expect(setScheme.mock.calls).toEqual([["dark"], ["unspecified"]]);
});

test("settings are stored under the names that backups read", async () => {
  useThemeStore.getState().setTheme("dark");
  await new Promise((resolve) => setTimeout(resolve));
  const stored = JSON.parse((await keyValueStorage.get("theme-storage")) ?? "");
  expect(stored.state).toEqual({ theme: "dark", accentColor: null });
});
