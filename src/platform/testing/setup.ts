import { readdirSync } from "node:fs";
import { join } from "node:path";

const IN_MEMORY = ".memory.ts";

/** Every test gets the in-memory version of each phone service that has one. */
for (const file of readdirSync(join(__dirname, ".."), { recursive: true, encoding: "utf8" })) {
  if (!file.endsWith(IN_MEMORY)) continue;
  const service = `@/platform/${file.slice(0, -IN_MEMORY.length)}`;
  jest.doMock(service, () => jest.requireActual(`${service}.memory`));
}
