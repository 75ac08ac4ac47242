/** A browser also reports a click where a mouse ends a drag: whoever swipes a row would press it. */

const LONGEST_CLICK_PX = 10;

let start = { x: 0, y: 0 };

document.addEventListener(
  "pointerdown",
  ({ clientX, clientY }) => {
    start = { x: clientX, y: clientY };
  },
  true,
);

document.addEventListener(
  "click",
  (event) => {
    const isFromPointer = event.detail > 0 && !(event.target instanceof HTMLInputElement);
    const distance = Math.hypot(event.clientX - start.x, event.clientY - start.y);
    if (isFromPointer && distance > LONGEST_CLICK_PX) event.stopPropagation();
  },
  true,
);

export {};
