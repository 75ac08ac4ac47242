import { sortByText } from "./sortByText";

const names = [
  ..."żur Żur zupa Łosoś lody Losos łosoś Masło mąka maka Mak".split(" "),
  ...["mak 2", "mak (mielony)", "mak-1", "e\u0301clair", "Éclair", "eclair", "", "100%", "mak"],
];

test.each(["pl", "en"])("texts are in the order of %s", (language) => {
  const { compare } = new Intl.Collator(language);
  const sort = (dir?: "desc") => sortByText(names, (name) => name, { language, dir });
  expect(sort()).toEqual([...names].sort(compare));
  expect(sort("desc")).toEqual([...names].sort((a, b) => compare(b, a)));
});

test("equal texts stay as they are, in both directions", () => {
  const items = ["b1", "a1", "b2", "a2"];
  const sort = (dir: "asc" | "desc") =>
    sortByText(items, (item) => item.charAt(0), { language: "en", dir }).join(" ");
  expect([sort("asc"), sort("desc")]).toEqual(["a1 a2 b1 b2", "b1 b2 a1 a2"]);
});
