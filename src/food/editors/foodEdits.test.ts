import { macroScaleBase } from "@/food/portion/macroFields";
import { type EditedFood, withMacro, withMacroMode, withWeight } from "./foodEdits";

const food: EditedFood = {
  weight: "50",
  kcalPer100: "100",
  proteinPer100: "10",
  fatPer100: "",
  carbsPer100: "15",
  fiberPer100: "0",
  macroMode: "portion",
  pieces: "1",
  hasLabel: true,
  scaleBase: null,
  source: null,
};
const portion = { ...food, hasLabel: false, scaleBase: macroScaleBase(food, "50", "portion") };

test("a known portion follows its weight, also after one of its macros was typed", () => {
  expect(withWeight(portion, "75")).toMatchObject({ kcalPer100: "150", proteinPer100: "15" });
  expect(withWeight(portion, "")).toMatchObject({ weight: "", kcalPer100: "100" });

  const typed = withMacro(withWeight(portion, "100"), "fatPer100", "10");
  // 20 g of protein, 10 of fat and 30 of carbs
  expect(typed).toMatchObject({ kcalPer100: "290", fatPer100: "10" });
  expect(withWeight(typed, "50")).toMatchObject({ kcalPer100: "145", fatPer100: "5" });
});

test("a portion typed from a label stays, but one worked out from 100 g follows its weight", () => {
  expect(withWeight(food, "75")).toMatchObject({ weight: "75", kcalPer100: "100" });

  const oats = { ...food, kcalPer100: "370", macroMode: "per100" } as const;
  const workedOut = withMacroMode(oats, "portion");
  expect(workedOut.kcalPer100).toBe("185");
  expect(withWeight(workedOut, "100").kcalPer100).toBe("370");
  const typed = withMacro(withMacroMode(workedOut, "portion"), "fatPer100", "4");
  expect(withWeight(typed, "100").fatPer100).toBe("4");
});

test("amounts per 100 g are those of the portion, and stay when the weight changes", () => {
  const per100 = withMacroMode(portion, "per100");
  expect(per100).toMatchObject({ kcalPer100: "200", proteinPer100: "20", fatPer100: "" });
  expect(withWeight(per100, "75")).toMatchObject({ kcalPer100: "200" });
  expect(withMacroMode({ ...food, weight: "" }, "per100")).toMatchObject({
    kcalPer100: "100",
    macroMode: "per100",
  });
});

test.each([
  ["a pinch", "5", { fatPer100: "0.3", carbsPer100: "22.8" }, "per100"],
  ["a large portion", "300", { fatPer100: "4.5", carbsPer100: "22.25" }, "portion"],
] as const)("%s contains the same after a look at the other mode", (_, weight, amounts, mode) => {
  const typed = { ...food, ...amounts, weight, macroMode: mode };
  const other = withMacroMode(typed, mode === "portion" ? "per100" : "portion");
  expect(withMacroMode(other, mode)).toMatchObject(amounts);
});
