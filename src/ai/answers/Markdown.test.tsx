import { fireEvent, render, screen } from "@testing-library/react-native";
import { openedLinks } from "@/platform/links.memory";
import { Markdown } from "./Markdown";
import { markdownStyles } from "./markdownStyles";

const show = (text: string) =>
  render(<Markdown text={text} styles={markdownStyles("#000000", "#111111", "#222222")} />);

test("pictures are left out, and only web addresses can be opened", () => {
  openedLinks.length = 0;
  show("Eat ![pic](https://x.test/a.png)**more**: [why](https://x.test) [call](tel:112)");
  expect(screen.getByText("Eat more: why call")).toBeOnTheScreen();
  fireEvent.press(screen.getByText("why"));
  fireEvent.press(screen.getByText(/call/));
  expect(screen.getAllByRole("link")).toHaveLength(1);
  expect(openedLinks).toEqual(["https://x.test"]);
});

test("of HTML only the tags are left out", () => {
  show("<p>1 < 2, <b>always</b></p>");
  expect(screen.getByText("1 < 2, always")).toBeOnTheScreen();
});

test.each([
  [">", 100],
  ["- ", 5000],
  ["**a** ", 20_000],
  ["*a* =_b", 2000],
  ["*a* '~b ", 2000],
])("what begins with %j %i times is shown as it is", (mark, times) => {
  show(`${mark.repeat(times)}deep`);
  expect(screen.getByText(`${mark.repeat(times)}deep`)).toBeOnTheScreen();
});

test.each([
  [
    "a table among many lines",
    `${"|a".repeat(9)}|\n${"|-".repeat(9)}|\n\n${"- **Line:** enough protein\n".repeat(600)}`,
  ],
  [
    "many marks in one paragraph",
    "**Monday:** **2150 kcal**, _enough_ protein, **too much salt** and **few vegetables**, which you had at lunch on **other days**.\n".repeat(
      84,
    ),
  ],
])("an answer with %s is drawn", (_, answer) => {
  show(`${answer}\nThe **end**`);
  expect(screen.queryByText(/\*\*/)).toBeNull();
});

test("few letters that stand for a huge table are shown as they are", () => {
  show(`${"a|".repeat(1000)}\n${"-|".repeat(1000)}\n${"b\n".repeat(20)}`);
  expect(screen.getByText(/^a\|a/)).toBeOnTheScreen();
});
