import { fireEvent, render, screen } from "@testing-library/react-native";
import { useState } from "react";
import { TextInput } from "react-native";
import { startingAfresh } from "./startingAfresh";

const NameSheet = startingAfresh<{ visible: boolean }>(function NameSheet() {
  const [name, setName] = useState("");
  return <TextInput aria-label="Name" value={name} onChangeText={setName} />;
});

test("a sheet comes with its first opening, closes with what was typed, and opens without it", () => {
  render(<NameSheet visible={false} />);
  expect(screen.toJSON()).toBeNull();
  screen.rerender(<NameSheet visible />);
  fireEvent.changeText(screen.getByLabelText("Name"), "Apple");
  screen.rerender(<NameSheet visible={false} />);
  screen.getByDisplayValue("Apple");
  screen.rerender(<NameSheet visible />);
  screen.getByDisplayValue("");
});
