import { closeBrowser, openApp } from "./support/browser";

afterAll(closeBrowser);

test("transactions keep their promises on the browser's database", async () => {
  const page = await openApp({ path: "/dev/database" });
  await page.getByText(/^done \d+ passed/).waitFor();
  expect(await page.getByText(/^FAILED/).allTextContents()).toEqual([]);
  expect(await page.getByText(/^ok /).count()).toBeGreaterThan(0);
});
