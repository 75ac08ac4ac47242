import type { Page } from "playwright-core";

export interface Point {
  x: number;
  y: number;
}

/** Puts a finger down on the first point, moves it along the others, frame by frame, and lifts it. */
export async function drag(page: Page, [start, ...path]: [Point, ...Point[]]) {
  const session = await page.context().newCDPSession(page);
  const send = (type: "touchStart" | "touchMove" | "touchEnd", touchPoints: Point[]) =>
    session.send("Input.dispatchTouchEvent", { type, touchPoints });

  await send("touchStart", [start]);
  let last = start;
  for (const next of path) {
    for (let step = 1; step <= STEPS; step++) {
      const part = step / STEPS;
      const x = last.x + (next.x - last.x) * part;
      const y = last.y + (next.y - last.y) * part;
      await send("touchMove", [{ x, y }]);
      await page.waitForTimeout(16);
    }
    last = next;
  }
  await send("touchEnd", []);
  await session.detach();
}

const STEPS = 10;
