import { closeBrowser, openApp } from "./support/browser";

afterAll(closeBrowser);

test("a newcomer fills in the profile, and finds a target on the dashboard", async () => {
  const page = await openApp();
  const press = (name: string | RegExp, times = 1) =>
    page.getByRole("button", { name }).last().click({ clickCount: times, delay: 10 });

  await page.getByRole("link", { name: "Go to Profile" }).click();
  await press(/^Weight/);
  await press("+0.5kg");
  await press("Save entry");
  await press(/^Height/);
  await press("+5", 26);
  await press("Save");
  await press(/^Age/);
  await press("+5", 5);
  await press("Save");
  await press(/^Sex/);
  await page.getByRole("radio", { name: "Male", exact: true }).click();
  await press(/^Daily lifestyle/);
  await page.getByRole("radio", { name: /^Moderately active/ }).click();
  await press("Back");
  await page.getByText("of 2,556 kcal").waitFor();

  await page.reload();
  await page.getByText("of 2,556 kcal").waitFor();
});
