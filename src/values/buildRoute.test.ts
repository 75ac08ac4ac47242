import { buildRoute } from "./buildRoute";

test("a link carries every name, even one that ends in half an emoji", () => {
  const query = buildRoute("/add-entry", { food: "5% & 🥣\ud83e", kcal: 0, tag: null }).split(
    "?",
  )[1];
  expect([...new URLSearchParams(query)]).toEqual([
    ["food", "5% & 🥣\ufffd"],
    ["kcal", "0"],
  ]);
});
