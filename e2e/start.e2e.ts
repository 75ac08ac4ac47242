import { closeBrowser, openApp } from "./support/browser";

afterAll(closeBrowser);

test("the app starts", async () => {
  const page = await openApp();
  await page.getByText("Fenmora").waitFor();
});
