import type { Page } from "playwright-core";
import { totpCode } from "./backend/totp";
import { closeBrowser, GREETED, openApp } from "./support/browser";
import { press } from "./support/press";

const PASSWORD = " 8 letters ";

afterAll(closeBrowser);

test("an account with a second factor lets in who has its codes, until it is off", async () => {
  const { page, email } = await signUp("ann");
  await page.goto(await findVerificationLink(page, email));
  await page.getByText("Your email is verified.").waitFor();
  await press(page, "Got it");
  await press(page, "Sync Now");
  await page.getByText("Your data is synced.").waitFor();
  await press(page, "Got it");

  const first = await setUpAuthenticator(page);
  await press(page, "Disable");
  await press(page, "Disable");
  await answer(page, "Code", "000000");
  await page.getByText("That code didn't work. Please try again.").waitFor();
  await press(page, "Got it");
  await answer(page, "Code", totpCode(first.secret));
  const { secret, recoveryCode } = await setUpAuthenticator(page);

  for (const [label, code] of [
    ["Code", () => totpCode(secret)],
    ["Recovery code", () => recoveryCode],
  ] as const) {
    await press(page, "Log Out");
    await press(page, "Log Out");
    await press(page, "Profile");
    await page.getByRole("menuitem", { name: "Manage Account" }).click();
    await press(page, "Sync with cloud");
    await page.getByRole("textbox", { name: "Email" }).fill(email);
    await page.getByRole("textbox", { name: "Password" }).fill(PASSWORD);
    await press(page, "Log In");
    if (label === "Recovery code") await page.getByText("Use a recovery code instead").click();
    await answer(page, label, code());
    await page.getByText("Enabled — a code is required at login").waitFor();
  }

  // The service has just seen a code.
  await press(page, "Disable");
  await press(page, "Disable");
  await page.getByRole("button", { name: "Set up authenticator app" }).waitFor();
});

test("a session that was ended elsewhere leaves the diary alone", async () => {
  const { page } = await signUp("bea");
  await page.request.delete("/v1/account/sessions/current");
  await press(page, "I've verified — check again");
  await page.getByText("Requires account").waitFor();
});

async function signUp(name: string): Promise<{ page: Page; email: string }> {
  const email = `${name}${Date.now()}@example.com`;
  const page = await openApp({ path: "/account", stored: GREETED });
  await press(page, "Sync with cloud");
  await page.getByRole("radio", { name: "Register" }).click();
  await page.getByRole("textbox", { name: "Name" }).fill(name);
  await page.getByRole("textbox", { name: "Email" }).fill(email);
  await page.getByRole("textbox", { name: "Password" }).fill(PASSWORD);
  await press(page, "Create Account");
  await page.getByText("Not verified").waitFor();
  return { page, email };
}

async function findVerificationLink(page: Page, email: string): Promise<string> {
  const mails = await page.context().newPage();
  await mails.goto("/v1/mails");
  const link = await mails.locator("p", { hasText: email }).locator("a").innerText();
  await mails.close();
  return link;
}

async function setUpAuthenticator(page: Page) {
  await press(page, "Set up authenticator app");
  const secret = await page.getByText(/^[A-Z2-7]{32}$/).innerText();
  await answer(page, "Enter the 6-digit code from your app", totpCode(secret));
  const recoveryCodes = await page.getByText(/^[0-9a-f]{10}\n/).innerText();
  await press(page, "I've saved these codes");
  await page.getByText("Enabled — a code is required at login").waitFor();
  return { secret, recoveryCode: `${recoveryCodes.split("\n")[0]}` };
}

async function answer(page: Page, label: string, code: string) {
  await page.getByRole("textbox", { name: label, exact: true }).fill(code);
  await press(page, "Verify");
}
