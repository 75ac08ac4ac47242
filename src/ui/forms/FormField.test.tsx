import { fireEvent, render, screen } from "@testing-library/react-native";
import { changeLanguage } from "@/i18n/i18n";
import { FormField } from "./FormField";

test("a secret can be read after a press on the eye, and hidden again", () => {
  render(<FormField label="API key" defaultValue="a secret" secureTextEntry />);
  const isHidden = () => screen.getByLabelText("API key").props.secureTextEntry;
  expect(isHidden()).toBe(true);
  fireEvent.press(screen.getByRole("button", { name: "Show hidden text" }));
  expect(isHidden()).toBe(false);
  fireEvent.press(screen.getByRole("button", { name: "Hide text" }));
  expect(isHidden()).toBe(true);
});

test("a number is shown as the language writes it, and has a point for the form", async () => {
  await changeLanguage("pl");
  const change = jest.fn();
  render(<FormField label="Waga" value="74.6" onChangeText={change} keyboardType="decimal-pad" />);
  const field = screen.getByLabelText("Waga");
  expect(field.props.value).toBe("74,6");
  for (const typed of ["74,65", "74.65"]) fireEvent.changeText(field, typed);
  expect(change.mock.calls).toEqual([["74.65"], ["74.65"]]);
});
