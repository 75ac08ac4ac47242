import "@/i18n/i18n";
import { act, fireEvent, screen } from "@testing-library/react-native";
import { router } from "expo-router";
import { logout } from "@/cloud/account/accountCalls";
import { getSession, setSession } from "@/cloud/account/session";
import { connectBackend } from "@/cloud/testing/connectBackend";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { answerAlertsWith } from "@/platform/alerts.memory";
import { setTouchesSensor } from "@/platform/storage/secureStorage.memory";
import { openScreens } from "@/shell/testing/openScreens";
import { AuthScreen } from "./AuthScreen";

const settle = () => act(() => jest.advanceTimersByTimeAsync(100));

async function press(name: string) {
  fireEvent.press(screen.getByRole("button", { name }));
  await settle();
}

test("a password that was typed once opens the account with a fingerprint", async () => {
  connectBackend();
  const app = await openScreens(await openAppDatabase(), { auth: AuthScreen }, ["/auth"]);
  fireEvent.press(screen.getByText("Register"));
  fireEvent.changeText(screen.getByLabelText("Email"), " ann@example.com ");
  fireEvent.changeText(screen.getByLabelText("Password"), " 8 letters ");
  await press("Create Account");
  await press("Got it");
  expect(getSession()).toBeNull();

  answerAlertsWith("enable");
  fireEvent.changeText(screen.getByLabelText("Name"), "Ann");
  await press("Create Account");
  expect(app.getPathname()).toBe("/");
  expect(getSession()).toMatchObject({ name: "Ann", email: "ann@example.com" });

  await logout();
  setSession(null);
  await act(async () => router.push("/auth"));
  await settle();
  setTouchesSensor(false);
  await press("Log in with biometrics");
  expect(screen.queryByText("Login failed")).toBeNull();
  setTouchesSensor(true);
  await press("Log in with biometrics");
  expect(app.getPathname()).toBe("/");
  expect(getSession()).toMatchObject({ name: "Ann" });
});
