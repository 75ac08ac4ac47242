import { PanResponder } from "react-native";

const LONGEST_CLICK_PX = 10;

/** For the view around what can be dragged: it would stay pressed in for as long as it is held. */
export const dragsAreNoPresses = PanResponder.create({
  onMoveShouldSetPanResponderCapture: (_event, { dx }) => Math.abs(dx) > LONGEST_CLICK_PX,
}).panHandlers;

// A browser also reports a click where a mouse ends a drag: whoever swipes a row would press it.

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
