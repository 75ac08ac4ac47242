import "@/i18n/i18n";
import { act, fireEvent, screen } from "@testing-library/react-native";
import { registerAccount } from "@/cloud/account/accountCalls";
import { enableSecondFactor, enrollTotp, verifyTotp } from "@/cloud/account/secondFactor";
import { setSession } from "@/cloud/account/session";
import { backend, connectBackend, setOnline } from "@/cloud/testing/connectBackend";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { openScreens } from "@/shell/testing/openScreens";
import { totpCode } from "../../../e2e/backend/totp";
import { AccountScreen } from "./AccountScreen";

async function press(name: string) {
  fireEvent.press(screen.getByRole("button", { name }));
  await act(() => jest.advanceTimersByTimeAsync(1000));
}

beforeEach(connectBackend);

test("an authenticator whose set-up broke off counts as off, and needs only its code", async () => {
  const user = await registerAccount({ name: "", email: "a@example.com", password: "12345678" });
  const { secret } = await enrollTotp();
  await verifyTotp(totpCode(secret));
  setSession(user);
  await openScreens(await openAppDatabase(), { account: AccountScreen }, ["/account"]);
  const enterCode = async (code: string) => {
    fireEvent.changeText(screen.getByLabelText("Code"), code);
    await press("Verify");
  };

  await press("Set up authenticator app");
  await enterCode("000000");
  await press("Got it");
  expect(backend.accounts.get(user.$id)?.mfa).toBe(false);
  await enterCode(totpCode(secret));
  await press("I've saved these codes");
  screen.getByText("Enabled — a code is required at login");
  expect(backend.accounts.get(user.$id)?.mfa).toBe(true);
});

test("an authenticator that a screen opened without a network doesn't know of stays", async () => {
  const user = await registerAccount({ name: "", email: "b@example.com", password: "12345678" });
  const { secret } = await enrollTotp();
  await enableSecondFactor(totpCode(secret));
  setSession(user);
  setOnline(false);
  await openScreens(await openAppDatabase(), { account: AccountScreen }, ["/account"]);

  await press("Set up authenticator app");
  await press("Got it");
  setOnline(true);
  await press("Set up authenticator app");
  screen.getByText("Enabled — a code is required at login");
  expect(backend.accounts.get(user.$id)?.authenticator).toMatchObject({ secret });
});

test("without an account the screen asks the service for nothing", async () => {
  setSession(null);
  await openScreens(await openAppDatabase(), { account: AccountScreen }, ["/account"]);
  screen.getByText("Requires account");
  expect(fetch).not.toHaveBeenCalled();
});
