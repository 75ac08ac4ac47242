import {
  convertMacroFields,
  type MacroFields,
  macroScaleBase,
  scaleMacroBase,
} from "./macroFields";

const fields: MacroFields = {
  kcalPer100: "200",
  proteinPer100: "",
  fatPer100: "5",
  carbsPer100: "33.333",
  fiberPer100: "3",
};

test("a change of mode keeps what the food contains", () => {
  const portion = convertMacroFields(fields, "150", "per100", "portion");
  expect(portion).toEqual({
    kcalPer100: "300",
    proteinPer100: "",
    fatPer100: "7.5",
    carbsPer100: "50",
    fiberPer100: "4.5",
  });
  expect(convertMacroFields({ ...fields, carbsPer100: "10" }, "30", "portion", "per100")).toEqual(
    expect.objectContaining({ carbsPer100: "33.33" }),
  );
  expect(convertMacroFields(fields, "0", "per100", "portion")).toBeNull();
  expect(convertMacroFields(fields, "150", "portion", "portion")).toBeNull();
});

test("a portion of another weight contains more or less of everything known", () => {
  const base = macroScaleBase({ ...fields, kcalPer100: "300" }, "200", "portion");
  if (!base) throw new Error("no base");
  expect(scaleMacroBase(base, "250")).toEqual({
    kcalPer100: "375",
    proteinPer100: "",
    fatPer100: "6.25",
    carbsPer100: "41.67",
    fiberPer100: "3.75",
  });
  expect(scaleMacroBase(base, "")).toBeNull();
  expect(macroScaleBase(fields, "50", "per100")).toMatchObject({ kcal: 100, protein: null });
});
