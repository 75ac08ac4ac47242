import { closeBrowser, GREETED, openApp } from "./support/browser";

afterAll(closeBrowser);

test.each([
  ["en-US", "Welcome to Fenmora", "About", "Got it"],
  ["pl-PL", "Witaj w aplikacji Fenmora", "O aplikacji", "Rozumiem"],
  ["de-DE", "Welcome to Fenmora", "About", "Got it"],
] as const)(
  "on a %s device a link opens its screen after a greeting that can be switched off",
  async (language, greeting, title, button) => {
    const page = await openApp({ path: "/about", language });
    await page.getByText(greeting).waitFor();
    await page.getByRole("switch").click();
    await page.getByRole("button", { name: button }).click();
    await page.getByText(greeting).waitFor({ state: "detached" });
    await page.getByText(title, { exact: true }).waitFor();

    await page.reload();
    await page.getByText(title, { exact: true }).waitFor();
    await page.waitForTimeout(500);
    expect(await page.getByText(greeting).count()).toBe(0);
  },
);

test("the first start after an update leaves one notice, beside the older ones", async () => {
  const old = { id: "old", basket: "system", title: "Backup saved", body: "", createdAt: 1 };
  const page = await openApp({
    path: "/notification-center",
    stored: {
      ...GREETED,
      "whats-new-storage": { lastSeenVersion: "1.0.0" },
      "fenmora-notifications": { entries: [{ ...old, read: true, dedupeKey: "old" }] },
    },
  });
  await page.getByText("Backup saved").waitFor();
  await page.getByText(/^What's New · /).waitFor();
  await page.reload();
  await page.getByText("Backup saved").waitFor();
  await page.getByText(/^What's New · /).waitFor();
});

test("a second tab says why it shows nothing, and works once the first is closed", async () => {
  const first = await openApp();
  await first.getByText("Welcome to Fenmora").waitFor();
  const second = await first.context().newPage();
  await second.goto(first.url());
  await second.getByText(/already open in another browser tab/).waitFor();
  await first.close();
  await second.getByRole("button", { name: "Try again" }).click();
  await second.getByText("Welcome to Fenmora").waitFor();
});

test("a page whose files are still in use gets them as soon as they are free", async () => {
  const page = await openApp();
  await page.getByText("Welcome to Fenmora").waitFor();
  await page.goto("about:blank");
  const holder = await page.context().newPage();
  await holder.goto("/favicon.ico");
  await holder.evaluate(holdDatabaseFiles);

  await page.goto("/");
  await page.getByText(/couldn't open your data/).waitFor();
  await holder.close();
  await page.getByRole("button", { name: "Try again" }).click();
  await page.getByText("Welcome to Fenmora").waitFor();
});

/** A text, since only a worker can hold files. */
const holdDatabaseFiles = `new Promise((resolve) => {
  const work = async () => {
    const root = await navigator.storage.getDirectory();
    const folder = await root.getDirectoryHandle("expo-sqlite");
    for await (const file of folder.values()) await file.createSyncAccessHandle();
    self.postMessage("held");
  };
  const worker = new Worker(URL.createObjectURL(new Blob(["(" + work + ")()"])));
  worker.onmessage = () => resolve();
})`;
