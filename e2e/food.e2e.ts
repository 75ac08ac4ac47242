import { closeBrowser, GREETED, openApp } from "./support/browser";
import { serveFoodFacts } from "./support/foodFacts";
import { button, press } from "./support/press";

afterAll(closeBrowser);

const SKYR = "5900617013026";

test("a product is looked up by its code, reviewed and logged, and logged again in four touches", async () => {
  const now = "2026-03-27T08:00+01:00";
  const page = await openApp({ path: "/add-entry", now, stored: GREETED });
  const askedCodes = await serveFoodFacts(page, {
    [SKYR]: {
      product_name: "Skyr",
      serving_quantity: 150,
      nutriments: { "energy-kcal_100g": 64, carbohydrates_100g: 4, proteins_100g: 12 },
    },
  });

  await press(page, "Scan barcode");
  await page.getByLabel("Barcode", { exact: true }).fill(SKYR);
  await page.keyboard.press("Enter");
  await press(page, "Use this food");
  await press(page, "Next");
  await press(page, "Next");
  await press(page, "Add Entry");
  await page.getByText("96", { exact: true }).first().waitFor();

  await button(page, "Add").click({ delay: 800 });
  await press(page, "Food name");
  await page.getByText("Recently chosen").waitFor();
  await page.getByRole("button", { name: "Skyr 64.0 kcal" }).click();
  await press(page, "Add Entry");
  await page.getByText("192", { exact: true }).first().waitFor();
  expect(askedCodes).toEqual([SKYR]);
});
