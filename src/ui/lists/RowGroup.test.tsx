import { render, screen } from "@testing-library/react-native";
import { useState } from "react";
import { Text } from "react-native";
import { RowGroup } from "./RowGroup";

let rows = 0;

function Row() {
  const [number] = useState(() => ++rows);
  return <Text>{`Row ${number}`}</Text>;
}

test("a row stays the same when the one above it goes", () => {
  const group = (hasFirst: boolean) => (
    <RowGroup>
      {hasFirst && <Row />}
      <Row />
    </RowGroup>
  );
  render(group(true));
  screen.rerender(group(false));
  expect(screen.getByText("Row 2")).toBeTruthy();
});
