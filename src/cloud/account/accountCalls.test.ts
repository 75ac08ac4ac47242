import { appInfo } from "@/platform/appInfo.memory";
import { backend, connectBackend, setOnline } from "../testing/connectBackend";
import {
  getCommunityOptIn,
  logout,
  registerAccount,
  setCommunityOptIn,
  verificationRedirectUrl,
} from "./accountCalls";

const ann = { name: "Ann", email: "ann@example.com", password: "12345678" };

beforeEach(connectBackend);

test("a failure says what to do, in the app's words or the service's", async () => {
  await registerAccount(ann);
  const messages = async (person: object) =>
    registerAccount({ ...ann, ...person }).catch((error) => [error.name, error.message]);
  expect(await messages({})).toEqual([
    "AppwriteAuthError",
    "An account with this email already exists.",
  ]);
  expect(await messages({ email: "bea@example.com", password: "short" })).toEqual([
    "AppwriteAuthError",
    "Please check your details and try again.",
  ]);
  setOnline(false);
  const offline = "Something went wrong. Please check your connection and try again.";
  expect(await messages({})).toEqual(["AppwriteAuthError", offline]);
  await expect(logout()).rejects.toThrow(offline);
  setOnline(true);
});

test("a service that never answers counts as out of reach", async () => {
  jest.useFakeTimers();
  jest.mocked(fetch).mockReturnValue(new Promise(() => {}));
  const answer = expect(logout()).rejects.toThrow("Please check your connection");
  await jest.advanceTimersByTimeAsync(60_000);
  await answer;
  jest.useRealTimers();
});

test("taking part in the food pool leaves the account's other settings", async () => {
  const { $id } = await registerAccount({ ...ann, email: "cleo@example.com" });
  const prefs = () => backend.accounts.get($id)?.prefs;
  await setCommunityOptIn(true);
  expect(await getCommunityOptIn()).toBe(true);
  Object.assign(prefs() ?? {}, { theme: { name: "dark" }, communityOptIn: "true" });
  expect(await getCommunityOptIn()).toBe(false);
  await setCommunityOptIn(false);
  expect(prefs()).toEqual({ theme: { name: "dark" }, communityOptIn: false });
});

test.each([
  ["", "fenmora:///verify"],
  ["https://fenmora.app/verify", "https://fenmora.app/verify"],
])("with the address %j, verification mails lead to %s", (verifyLinkBase, url) => {
  appInfo.extra = { verifyLinkBase };
  expect(verificationRedirectUrl()).toBe(url);
});
