import { getAddDishHeaderMode, getAddEntryHeaderMode } from "./headerStyles";

test.each<[Record<string, string>, string]>([
  [{}, "new"],
  [{ simId: "a", id: "b" }, "simulation"],
  [{ simId: "", id: "b", locked: "1" }, "entryEdit"],
  [{ libraryId: "b", library: "1" }, "entryEdit"],
  [{ library: "1", locked: "1" }, "library"],
  [{ locked: "1", fromPaste: "1" }, "quickAdd"],
  [{ fromPaste: "1" }, "fromPaste"],
  [{ fromPaste: "true" }, "new"],
])("the food wizard opened with %j is in the mode %s", (params, mode) => {
  expect(getAddEntryHeaderMode(params)).toBe(mode);
});

test.each<[Record<string, string>, string]>([
  [{}, "new"],
  [{ id: "a", fromPaste: "1" }, "dishEdit"],
  [{ fromSimulation: "1", fromPaste: "1" }, "fromSimBasket"],
  [{ fromPaste: "1" }, "fromPaste"],
])("the dish wizard opened with %j is in the mode %s", (params, mode) => {
  expect(getAddDishHeaderMode(params)).toBe(mode);
});
