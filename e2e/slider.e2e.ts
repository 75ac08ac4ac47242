import { closeBrowser, GREETED, openApp } from "./support/browser";
import { drag } from "./support/touch";

afterAll(closeBrowser);

test("a slider follows the finger sideways and leaves the scrolling to the page", async () => {
  const page = await openApp({ path: "/dev/ui", stored: GREETED });
  const slider = page.getByRole("slider", { name: "Weight" }).nth(1);
  await slider.scrollIntoViewIfNeeded();
  const amount = () => slider.getAttribute("aria-valuenow");
  const place = async (fraction: number) => {
    const box = await slider.boundingBox();
    if (!box) throw new Error("The slider is not on screen");
    return { x: box.x + box.width * fraction, y: box.y + box.height / 2 };
  };

  await drag(page, [await place(0.5), await place(0.9), await place(0.6)]);
  expect(await amount()).toBe("190");
  const { x, y } = await place(0.25);
  await page.touchscreen.tap(x, y);
  expect(await amount()).toBe("100");

  // A thumb often begins aslant.
  const start = await place(0.6);
  const moved = (x: number, y: number) => ({ x: start.x + x, y: start.y + y });
  await drag(page, [start, moved(20, 30), moved(0, 150), moved(150, 150)]);
  expect(await amount()).toBe("100");
  expect((await place(0)).y).toBeGreaterThan(start.y + 50);
});
