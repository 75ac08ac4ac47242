const { existsSync, readdirSync } = require("node:fs");
const Module = require("node:module");
const { join } = require("node:path");
const buildTestDatabase = require("../src/platform/testing/buildTestDatabase");
const loadTypeScript = require("../src/platform/testing/loadTypeScript");

process.env.TZ = "Europe/Warsaw";
buildTestDatabase();
loadTypeScript();
findSources();
runAll();

/** Every `*.bench.ts` file here exports an async function that measures and prints. */
async function runAll() {
  for (const file of readdirSync(__dirname).filter((name) => name.endsWith(".bench.ts"))) {
    await require(join(__dirname, file)).default();
  }
}

/**
 * Lets plain Node find what the sources import: jest's sandbox makes every use of a global several
 * times slower.
 */
function findSources() {
  const source = join(__dirname, "..", "src");
  const resolve = Module._resolveFilename;
  Module._resolveFilename = (request, ...rest) => {
    const wanted = request.startsWith("@/") ? join(source, request.slice(2)) : request;
    const file = resolve(wanted, ...rest);
    // Phone services have a version for Node, as in tests.
    const inMemory = file.replace(/\.ts$/, ".memory.ts");
    return existsSync(inMemory) ? inMemory : file;
  };
}
