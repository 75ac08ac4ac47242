import { fireEvent, render, screen } from "@testing-library/react-native";
import { Text } from "react-native";
import { memoControl } from "./memoControl";

const draw = jest.fn();

const Amount = memoControl(function Amount(props: { grams: number; onPress?: () => void }) {
  draw();
  return <Text onPress={props.onPress}>{props.grams}</Text>;
});

test("a control is drawn anew for another value alone, and still runs the newest handler", () => {
  const [first, second] = [jest.fn(), jest.fn()];

  render(<Amount grams={1} onPress={first} />);
  screen.rerender(<Amount grams={1} onPress={second} />);
  expect(draw).toHaveBeenCalledTimes(1);
  fireEvent.press(screen.getByText("1"));
  expect([first.mock.calls.length, second.mock.calls.length]).toEqual([0, 1]);

  screen.rerender(<Amount grams={2} />);
  fireEvent.press(screen.getByText("2"));
  expect(second).toHaveBeenCalledTimes(1);
});
