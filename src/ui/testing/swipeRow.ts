import { act, screen } from "@testing-library/react-native";
import { GestureDetector, State } from "react-native-gesture-handler";
import { fireGestureHandler } from "react-native-gesture-handler/jest-utils";

/** Drags the first swipeable row that far to the right, or to the left below 0. */
export async function swipeRow(translationX: number, velocityX = 0) {
  const { gesture } = screen.UNSAFE_getAllByType(GestureDetector)[0]?.props ?? {};
  await act(async () =>
    fireGestureHandler(gesture, [
      { state: State.BEGAN },
      { state: State.ACTIVE },
      { translationX, velocityX },
      { state: State.END, translationX, velocityX },
    ]),
  );
}
