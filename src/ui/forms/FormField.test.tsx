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

test("a number is shown as the language writes it", async () => {
  await changeLanguage("pl");
  render(<FormField label="Waga" value="74.6" keyboardType="decimal-pad" />);
  expect(screen.getByLabelText("Waga").props.value).toBe("74,6");
});
