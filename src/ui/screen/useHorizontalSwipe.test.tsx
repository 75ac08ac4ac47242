import { act, render } from "@testing-library/react-native";
import { View } from "react-native";
import { GestureDetector, State } from "react-native-gesture-handler";
import { fireGestureHandler, getByGestureTestId } from "react-native-gesture-handler/jest-utils";
import { useHorizontalSwipe } from "./useHorizontalSwipe";

const onSwipe = jest.fn();

function Area() {
  return (
    <GestureDetector gesture={useHorizontalSwipe(onSwipe).withTestId("area")}>
      <View />
    </GestureDetector>
  );
}

test.each([
  [-70, 0, [[1]]],
  [70, 0, [[-1]]],
  [30, 1000, [[-1]]],
  [50, 400, []],
])("%d px at %d px/s give %j", async (distance, velocityX, expected) => {
  onSwipe.mockClear();
  render(<Area />);
  await act(async () =>
    fireGestureHandler(getByGestureTestId("area"), [
      { state: State.BEGAN, absoluteX: 200 },
      { state: State.ACTIVE, absoluteX: 200 + distance / 2 },
      { state: State.END, absoluteX: 200 + distance, velocityX },
    ]),
  );
  expect(onSwipe.mock.calls).toEqual(expected);
});
