import { closeBrowser, openApp } from "./support/browser";
import { press } from "./support/press";

afterAll(closeBrowser);

test("a dish is composed and logged, and opens with what was eaten", async () => {
  const stored = { "fenmora-hints": { dismissed: ["welcome", "logDishSwipe"] } };
  const page = await openApp({ path: "/dishes", stored });
  await page.getByText("No dishes yet").waitFor();
  await press(page, "Add");
  await page.getByText("Create Dish").click();
  await press(page, "Add ingredient");
  await page.getByLabel("Add ingredient").last().fill("Oats, dry");
  await page.getByRole("button", { name: /^Oats, dry 379/ }).click();
  await press(page, "Back");
  await page.getByText("Tap to edit ingredient").click();
  await page.getByText("Small (100g)").click();
  await press(page, "Update ingredient");
  await press(page, "Next");
  await page.getByLabel("Dish name").fill("Porridge");
  await press(page, "Save Dish");

  await page.getByText("Porridge").click();
  await page.getByLabel("Oats, dry, Weight (g)").fill("50");
  await press(page, "Add to log");
  await page.getByText("190", { exact: true }).first().waitFor();
  await page.getByRole("tablist").getByText("Dishes").click();
  await page.getByText("Porridge").last().click();
  expect(await page.getByLabel("Oats, dry, Weight (g)").inputValue()).toBe("50");
});
