import "@/i18n/i18n";
import { act, fireEvent, screen } from "@testing-library/react-native";
import { logout, registerAccount } from "@/cloud/account/accountCalls";
import { getSession, setSession } from "@/cloud/account/session";
import { backend, connectBackend } from "@/cloud/testing/connectBackend";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { openScreens } from "@/shell/testing/openScreens";
import { AccountScreen } from "../AccountScreen";
import { AuthScreen } from "./AuthScreen";
import { VerifyScreen } from "./VerifyScreen";

const screens = { account: AccountScreen, auth: AuthScreen, verify: VerifyScreen };
const ann = { name: "Ann", email: "ann@example.com", password: "12345678" };

const settle = () => act(() => jest.advanceTimersByTimeAsync(1000));

async function press(name: string) {
  fireEvent.press(screen.getByRole("button", { name }));
  await settle();
}

test("a link opened where nobody is signed in verifies the address and leads to the account", async () => {
  connectBackend();
  await registerAccount(ann);
  await logout();
  setSession(null);
  const { search } = new URL(`${backend.mails.at(-1)?.link}`);
  const app = await openScreens(await openAppDatabase(), screens, [`/verify${search}`]);
  await settle();
  screen.getByText("Your email is verified. Log in to sync with the cloud.");

  await press("Log In");
  expect(app.getPathname()).toBe("/auth");
  fireEvent.changeText(screen.getByLabelText("Email"), ann.email);
  fireEvent.changeText(screen.getByLabelText("Password"), ann.password);
  await press("Log In");
  expect(app.getPathname()).toBe("/account");
  expect(getSession()).toMatchObject({ name: "Ann", emailVerification: true });
});
