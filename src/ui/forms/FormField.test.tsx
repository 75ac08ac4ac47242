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

test.each([
  ["en", "1 100", "1100"],
  ["en", "1\u00a0100 kcal", "1100"],
  ["pl", "1\u202f100,5\u2009g", "1100.5"],
  ["en", "1,100", "1100"],
  ["en", "1,100.5", "1100.5"],
  ["pl", "1,100", "1.100"],
  ["en", "0,125", "0.125"],
  ["en", "12,5", "12.5"],
  ["pl", "12.5", "12.5"],
  ["pl", "12,", "12."],
  ["pl", ",5", ".5"],
  ["pl", "", ""],
  ...["1.100,5", "-5", "1½", "0,5 kg", "2 x 30", "kcal"].map((text) => ["pl", text, null] as const),
] as const)("in %s, a field for a number takes %j as %j", async (language, text, number) => {
  await changeLanguage(language);
  const change = jest.fn();
  render(<FormField label="Waga" value="7.5" onChangeText={change} keyboardType="decimal-pad" />);
  const field = screen.getByLabelText("Waga");
  expect(field.props.value).toBe(language === "pl" ? "7,5" : "7.5");
  fireEvent.changeText(field, text);
  expect(change.mock.calls).toEqual(number === null ? [] : [[number]]);
});

test.each([
  ["1,500", "1500"],
  ["1,,500", "1500"],
  ["12,75", "12.75"],
  ["1.125", "1.125"],
])("%j is %s in English when it is typed letter by letter", async (typed, number) => {
  await changeLanguage("en");
  let value = "";
  const change = (text: string) => {
    value = text;
  };
  const show = () => (
    <FormField label="Target" value={value} onChangeText={change} keyboardType="decimal-pad" />
  );
  const { rerender } = render(show());
  for (const letter of typed) {
    fireEvent.changeText(screen.getByLabelText("Target"), value + letter);
    rerender(show());
  }
  expect(value).toBe(number);

  // The point of another food's number was never a comma.
  value = "33.33";
  rerender(show());
  fireEvent.changeText(screen.getByLabelText("Target"), "33.333");
  expect(value).toBe("33.333");
});

test("what is no number in an old draft can be deleted letter by letter", async () => {
  await changeLanguage("pl");
  const change = jest.fn();
  const show = (value: string) => (
    <FormField label="Waga" value={value} onChangeText={change} keyboardType="decimal-pad" />
  );
  const { rerender } = render(show("1.2.3"));
  for (const text of ["1,2.", "1,2"]) {
    fireEvent.changeText(screen.getByLabelText("Waga"), text);
    rerender(show(change.mock.lastCall[0]));
  }
  expect(screen.getByLabelText("Waga").props.value).toBe("1,2");
  expect(change).toHaveBeenLastCalledWith("1.2");
});

test("a field for digits takes a code without its blanks, whatever else it has", () => {
  const change = jest.fn();
  render(<FormField label="Code" value="" onChangeText={change} keyboardType="number-pad" />);
  for (const text of ["012 345", "EAN 5900"])
    fireEvent.changeText(screen.getByLabelText("Code"), text);
  expect(change.mock.calls).toEqual([["012345"], ["EAN5900"]]);
});
