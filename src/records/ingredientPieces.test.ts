import { ingredientPieces } from "./ingredientPieces";

test("there is always at least one whole piece", () => {
  const counts = [undefined, null, Number.NaN, 0, -2, 0.4, 2.4, 2.5];
  expect(counts.map((pieces) => ingredientPieces({ pieces }))).toEqual([1, 1, 1, 1, 1, 1, 2, 3]);
});
