import "@/ui/testing/nativeLibraries";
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
  [-16, -54, 0, [[1]]],
  [16, 54, 0, [[-1]]],
  [16, 14, 1000, [[-1]]],
  [16, 34, 400, []],
])(
  "%d px to start, %d more at %d px/s give %j",
  async (absoluteX, translationX, velocityX, expected) => {
    onSwipe.mockClear();
    render(<Area />);
    await act(async () =>
      fireGestureHandler(getByGestureTestId("area"), [
        { state: State.BEGAN },
        { state: State.ACTIVE, absoluteX },
        { translationX, velocityX },
        { state: State.END, translationX, velocityX },
      ]),
    );
    expect(onSwipe.mock.calls).toEqual(expected);
  },
);
