import { existsSync, readdirSync, readFileSync } from "node:fs";
import { dirname, join, relative } from "node:path";

const FEATURES = ["today", "food", "ai", "body", "training", "settings", "shell", "reminders"];
const SERVICES = ["cloud", "backup"];
const SHARED = ["notifications", "diet", "db", "i18n", "records", "platform", "values"];

/** The rooms that the code of a room may use, besides its own. */
const ROOMS_BELOW: Record<string, string[]> = {
  ...Object.fromEntries(
    FEATURES.map((room) => [room, [...FEATURES, "ui", ...SERVICES, ...SHARED]]),
  ),
  ...Object.fromEntries(SERVICES.map((room) => [room, [...SERVICES, ...SHARED]])),
  ...Object.fromEntries(SHARED.map((room, level) => [room, SHARED.slice(level + 1)])),
  ui: ["i18n", "platform", "values"],
};

const files = readdirSync(__dirname, { recursive: true, encoding: "utf8" }).filter(
  (file) => /\/.*\.tsx?$/.test(file) && !/\.test\.|\.d\.ts$|\/testing\/|\/gallery\//.test(file),
);
const importsOf = new Map(files.map((file) => [file, importedPaths(file)]));

test("each room uses only the rooms below it", () => {
  const wrong = files.flatMap((file) =>
    (importsOf.get(file) ?? [])
      .filter((target) => importsOf.has(target) && !mayUse(file, target))
      .map((target) => `${file} uses ${target}`),
  );
  expect(wrong).toEqual([]);
});

function mayUse(file: string, target: string): boolean {
  const [room, targetRoom] = [roomOf(file), roomOf(target)];
  return room === targetRoom || ROOMS_BELOW[room]?.includes(targetRoom) === true;
}

function roomOf(file: string): string {
  return file.split("/")[0] ?? "";
}

/** What a file imports, types too: its own app's files, and the names of packages. */
function importedPaths(file: string): string[] {
  const text = readFileSync(join(__dirname, file), "utf8");
  const statements = text.matchAll(/^(?:import|export)\b[^;"=(]*"([^"]+)";/gm);
  return Array.from(statements, ([, path = ""]) => ownFile(file, path) ?? path);
}

function ownFile(file: string, path: string): string | undefined {
  const bare = path.startsWith("@/") ? path.slice(2) : relative("", join(dirname(file), path));
  return [`${bare}.ts`, `${bare}.tsx`].find((candidate) => files.includes(candidate));
}

test.each(["README.md", "docs/adding.md"])("%s names only files that exist", (guide) => {
  const root = join(__dirname, "..");
  const text = readFileSync(join(root, guide), "utf8");
  const paths = Array.from(
    text.matchAll(/`((?:src|docs|routes|e2e|bench)\/[\w./]*)`/g),
    ([, path = ""]) => path,
  );
  expect(paths.filter((path) => !existsSync(join(root, path)))).toEqual([]);
  expect(paths.length).toBeGreaterThan(5);
});
