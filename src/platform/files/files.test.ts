import { files } from "./files";
import { locateAddress } from "./filesAddress";

afterEach(async () => {
  await files.remove("documents", "plans");
});

test("files are written, listed, copied and removed with their folder", async () => {
  await files.writeText("documents", "plans/1/b [50%].txt", "first");
  await files.writeText("documents", "plans/1/b [50%].txt", "zażółć");
  await files.writeText("documents", "plans/1/deeper/x.txt", "");
  await files.writeText("documents", "plans/10.txt", "");
  const source = files.uri("documents", "plans/1/b [50%].txt");
  expect(await files.copyIn(source, "documents", "plans/1/a.txt")).toMatchObject({ sizeBytes: 10 });

  expect(await files.readText("documents", "plans/1/a.txt")).toBe("zażółć");
  expect((await files.list("documents", "plans/1/")).map((file) => file.name)).toEqual([
    "a.txt",
    "b [50%].txt",
  ]);
  expect(files.locate(source)).toEqual({ root: "documents", path: "plans/1/b [50%].txt" });

  await files.remove("documents", "plans/1");
  expect(await files.exists("documents", "plans/1")).toBe(false);
  expect(await files.exists("documents", "plans/10.txt")).toBe(true);
  expect(await files.readText("documents", "plans/1/a.txt")).toBeNull();
});

test("a text kept for reading at once is never an outdated one", async () => {
  await files.writeText("documents", "plans/a.json", "1", { readableSync: true });
  expect(files.readTextSync("documents", "plans/a.json")).toBe("1");
  await files.writeText("documents", "plans/a.json", "2", { readableSync: true });
  expect(files.readTextSync("documents", "plans/a.json")).toBe("2");
  await files.remove("documents", "plans");
  expect(files.readTextSync("documents", "plans/a.json")).toBeNull();
});

test.each(["", "/", "/etc/hosts", "../databases/x", "a/../../x", "a//b", "./a", ".."])(
  "the path %j is refused",
  async (path) => {
    await expect(files.readText("documents", path)).rejects.toThrow();
    await expect(files.remove("documents", path)).rejects.toThrow();
    expect(() => files.readTextSync("documents", path)).toThrow();
  },
);

test.each([
  ["file:///app/files/plans/a%20b.txt", { root: "documents", path: "plans/a b.txt" }],
  ["file:///app/cache/x", { root: "cache", path: "x" }],
  ["file:///app/files/../databases/x", null],
  ["file:///app/files/%2e%2e/x", null],
  ["file:///app/files/a%2F..%2F..%2Fx", null],
  ["file:///app/files-of-others/x", null],
  ["content://picker/7", null],
])("%s is located safely", (uri, place) => {
  const roots = { documents: "file:///app/files/", cache: "file:///app/cache/" };
  expect(locateAddress(roots, uri)).toEqual(place);
});
