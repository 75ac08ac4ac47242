import { closeBrowser, GREETED, openApp } from "./support/browser";

afterAll(closeBrowser);

test("what the user has chosen is still there at the next start", async () => {
  const page = await openApp({ path: "/settings", stored: GREETED });
  const choose = (name: string) => page.getByRole("radio", { name, exact: true }).click();
  await choose("Dark");
  await choose("Custom");
  await page
    .getByRole("slider", { name: "Hue and saturation" })
    .click({ position: { x: 180, y: 120 } });
  const color = page.getByText(/^#[0-9a-f]{6}$/);
  await color.filter({ hasNotText: "#e8602e" }).waitFor();
  const [picked] = await color.allInnerTexts();
  await page.getByRole("button", { name: "Save" }).click();
  await page.getByRole("button", { name: /Swipe left/ }).click();
  await choose("Stats");
  await page.getByRole("button", { name: /App language/ }).click();
  await choose("Polish");
  // The sheet marks what is stored.
  await page.getByRole("button", { name: "Język aplikacji Polski" }).click();
  await page.getByRole("radio", { name: "Polski", checked: true }).waitFor();

  await page.reload();
  await page.getByRole("button", { name: "Przesunięcie w lewo Statystyki" }).waitFor();
  await page.getByRole("radio", { name: "Ciemny", checked: true }).waitFor();
  await page.getByRole("radio", { name: "Własny", checked: true }).click();
  await page.getByText(`${picked}`, { exact: true }).waitFor();
});
