import { type Page, request } from "playwright-core";
import { closeBrowser, GREETED, openApp } from "./support/browser";
import { button, press } from "./support/press";

const PASSWORD = "8 letters";
const SYNC_CALLS = "**/v1/functions/sync/executions";

afterAll(closeBrowser);

test("what the cloud refuses, or what is logged during a slow sync, still reaches the other phone", async () => {
  const email = await createAccount("ann");
  const phone = await openApp({ stored: GREETED });
  await logIn(phone, email);
  await sync(phone, "Your data is synced.");

  await logFood(phone, "Pineapple");
  await refuseEntries(phone);
  await sync(phone, "Something went wrong while syncing your data. Please try again.");
  const answerSync = await startSlowSync(phone);
  await logFood(phone, "Banana");
  answerSync();
  await readMessage(phone, "Your data is synced.");
  await sync(phone, "Your data is synced.");

  const otherPhone = await openApp({ stored: GREETED });
  await logIn(otherPhone, email);
  await otherPhone.getByText("Sync needed").waitFor();
  await press(otherPhone, "Sync now");
  await entry(otherPhone, "Pineapple").waitFor();
  await entry(otherPhone, "Banana").waitFor();
});

test("who signs in after an ended session finds the phone's diary, and gives the other account nothing", async () => {
  const [ann, ben] = [await createAccount("ann"), await createAccount("ben")];
  // Nobody is asked to sync.
  const stored = { ...GREETED, "auto-sync-storage": { lastCheckAt: Date.now() } };
  const phone = await openApp({ stored });
  await logIn(phone, ann);
  await logFood(phone, "Pineapple");
  await sync(phone, "Your data is synced.");

  await phone.request.delete("/v1/account/sessions/current");
  await sync(phone, "Something went wrong while syncing your data. Please try again.");
  await logIn(phone, ben);
  await logFood(phone, "Banana");
  await sync(phone, "Your data is synced.");

  for (const [email, foods] of [
    [ann, ["Pineapple"]],
    [ben, ["Banana", "Pineapple"]],
  ] as const) {
    const otherPhone = await openApp({ stored });
    await logIn(otherPhone, email);
    await sync(otherPhone, "Your data is synced.");
    await entry(otherPhone, "Pineapple").waitFor();
    const names = await entry(otherPhone, "(Pineapple|Banana)").allInnerTexts();
    expect(names.map((name) => name.split("\n")[0]).sort()).toEqual(foods);
  }
});

/** With a verified address. Gives the address. */
async function createAccount(name: string): Promise<string> {
  const email = `${name}${Date.now()}@example.com`;
  const service = await request.newContext({ baseURL: process.env.APP_URL });
  const call = (method: string, path: string, data?: object) =>
    service.fetch(`/v1${path}`, { method, data });
  await call("POST", "/account", { userId: email, name, email, password: PASSWORD });
  await call("POST", "/account/sessions/email", { email, password: PASSWORD });
  await call("POST", "/account/verifications/email", { url: `${process.env.APP_URL}/verify` });
  const mails = await (await call("GET", "/mails")).text();
  const [secret] = /(?<=secret=)[\w-]+/.exec(mails.slice(mails.indexOf(email))) ?? [];
  await call("PUT", "/account/verifications/email", { userId: email, secret });
  await service.dispose();
  return email;
}

/** From Today, and back there. */
async function logIn(page: Page, email: string) {
  await press(page, "Profile");
  await page.getByRole("menuitem", { name: "Manage Account" }).click();
  await press(page, "Sync with cloud");
  await page.getByRole("textbox", { name: "Email" }).fill(email);
  await page.getByRole("textbox", { name: "Password" }).fill(PASSWORD);
  await press(page, "Log In");
  await page.getByText("Verified", { exact: true }).waitFor();
  await page.goBack();
}

async function logFood(page: Page, food: string) {
  await button(page, "Add").click({ delay: 800 });
  await press(page, "Food name");
  await page.getByPlaceholder("e.g. Chicken breast").last().fill(food);
  await entry(page, food).last().click();
  await press(page, "Small (100g)");
  await press(page, "Add Entry");
  await entry(page, food).waitFor();
}

async function sync(page: Page, message: string) {
  await startSync(page);
  await readMessage(page, message);
}

async function startSync(page: Page) {
  await press(page, "Profile");
  await page.getByRole("menuitem", { name: "Sync with cloud" }).click();
}

async function readMessage(page: Page, message: string) {
  await page.getByText(message, { exact: true }).waitFor();
  await press(page, "Got it");
}

/** The next sync arrives without its entries, and says so. */
async function refuseEntries(page: Page) {
  await page.route(
    SYNC_CALLS,
    async (route) => {
      const call = route.request().postDataJSON();
      const sent = JSON.parse(call.body);
      const body = JSON.stringify({ ...sent, push: { ...sent.push, entries: [] } });
      const response = await route.fetch({ postData: { ...call, body } });
      const execution = await response.json();
      const reply = JSON.parse(execution.responseBody);
      const responseBody = JSON.stringify({ ...reply, pushErrors: { entries: "Refused" } });
      await route.fulfill({ response, json: { ...execution, responseBody } });
    },
    { times: 1 },
  );
}

/** Gives the function that lets the cloud answer, once the phone has sent what it has. */
async function startSlowSync(page: Page): Promise<() => void> {
  const sent = new Promise<() => void>((resolve) => {
    page.route(SYNC_CALLS, (route) => resolve(() => route.continue()), { times: 1 });
  });
  await startSync(page);
  return sent;
}

function entry(page: Page, food: string) {
  return page.getByRole("button", { name: new RegExp(`^${food}\\b`) }).filter({ visible: true });
}
