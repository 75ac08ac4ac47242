import { act, fireEvent, screen } from "@testing-library/react-native";
import { router, Stack } from "expo-router";
import { renderRouter } from "expo-router/testing-library";
import { useEffect } from "react";
import "@/i18n/i18n";
import { BottomSheet } from "@/ui/overlays/BottomSheet";
import { FormActionBar } from "./FormActionBar";

const onTabsMounted = jest.fn();

function Tabs() {
  useEffect(() => onTabsMounted(), []);
  return <Stack />;
}

function Form() {
  return <FormActionBar mainLabel="Save" onMain={() => {}} onBack={() => {}} />;
}

const routes = { _layout: () => <Stack />, "(tabs)/_layout": Tabs, "(tabs)/index": () => null };

test.each([
  ["opened from the tabs", "/", ["/list", "/form"]],
  ["opened by a link", "/list", ["/form"]],
  ["the only screen", "/form", []],
])("a long press on back leaves a form %s for the tabs", (_case, initialUrl, pushed) => {
  onTabsMounted.mockClear();
  const app = renderRouter({ ...routes, list: () => null, form: Form }, { initialUrl });
  for (const path of pushed) act(() => router.push(path));
  fireEvent(screen.getByRole("button", { name: "Back" }), "longPress");
  expect(app.getPathname()).toBe("/");
  expect(router.canGoBack()).toBe(false);
  expect(onTabsMounted).toHaveBeenCalledTimes(1);
});

test("a long press on back in a sheet closes the sheet too", async () => {
  const onClose = jest.fn();
  const form = () => <BottomSheet visible onClose={onClose} footer={<Form />} />;
  const app = renderRouter({ ...routes, form }, { initialUrl: "/form" });
  fireEvent(await screen.findByRole("button", { name: "Back" }), "longPress");
  expect(onClose).toHaveBeenCalledTimes(1);
  expect(app.getPathname()).toBe("/");
});
