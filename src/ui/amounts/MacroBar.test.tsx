import { render, screen } from "@testing-library/react-native";
import { changeLanguage } from "@/i18n/i18n";
import { divideBar, MacroBar, type MacroBarProps } from "./MacroBar";

test.each([
  [
    { fill: 0.8, stackedFill: 0.4, goal: 70 },
    { filled: 2 / 3, stacked: 1 / 3, goal: 5 / 6 },
  ],
  [
    { fill: 2, goal: 70, thresholdValue: 35 },
    { filled: 1, goal: 0.5, threshold: 0.25 },
  ],
  [
    { fill: -0.5, goal: 70, thresholdValue: 35 },
    { filled: 0, goal: 1, threshold: 0.5 },
  ],
  [
    { fill: 0, goal: 0, thresholdValue: 35 },
    { filled: 0, goal: null, threshold: null },
  ],
])("%j divides the bar into %j", (amounts, expected) => {
  const shares = divideBar(amounts);
  for (const [part, share] of Object.entries(expected)) {
    const actual = shares[part as keyof typeof shares];
    expect([part, actual?.toFixed(6)]).toEqual([part, share?.toFixed(6)]);
  }
});

const bar = {
  label: "Protein",
  fill: 0,
  color: "#3b82f6",
  textColor: "#000000",
  subColor: "#888888",
  trackColor: "#eeeeee",
  stackedColor: "#98c1d9",
};

test.each<[Partial<MacroBarProps>, string[], string]>([
  [
    { consumed: 52.4, goal: 70, left: 17.6 },
    ["Protein", "52g of 70g (18g)"],
    "52 g of 70 g, 18 g left",
  ],
  [
    { consumed: 82, goal: 70, left: -12 },
    ["Protein", "82g of 70g (-12g)"],
    "82 g of 70 g, 12 g over",
  ],
  [{ consumed: 52, goal: 0 }, ["Protein", "52g"], "52 g"],
  [
    { consumed: 52, goal: 70, stackedValue: 30 },
    ["Protein", "82g", "52g of 70g (-12g)"],
    "52 g + 30 g of 70 g",
  ],
  [
    { consumed: 70.4, goal: 70, stackedValue: 0, left: -0.4 },
    ["Protein", "70g of 70g (0g)"],
    "70 g of 70 g, 0 g left",
  ],
])("the amounts of %j, on screen and spoken", (amounts, texts, spoken) => {
  render(<MacroBar consumed={0} {...bar} {...amounts} />);
  for (const text of texts) expect(screen.getByText(text)).toBeTruthy();
  expect(screen.queryAllByText(/\d+g/)).toHaveLength(texts.length - 1);
  expect(screen.getByRole("progressbar", { value: { text: spoken } })).toBeTruthy();
});

test.each([
  [99, "39g z 99g"],
  [100, "39g ze 100g"],
  [199, "39g ze 199g"],
  [200, "39g z 200g"],
])("a goal of %d in Polish: %s", async (goal, text) => {
  await changeLanguage("pl");
  render(<MacroBar {...bar} consumed={39} goal={goal} />);
  expect(screen.getByText(/^39g/)).toHaveTextContent(text, { exact: false });
});
