const { execSync } = require("node:child_process");

/**
 * Tests and benchmarks run on a native SQLite, which `npm ci` leaves unbuilt: nobody who only wants
 * to start the app should wait for a compiler.
 */
module.exports = function buildTestDatabase() {
  if (isBuilt()) return;
  console.log("Building the test database, once");
  execSync("npm rebuild better-sqlite3 --ignore-scripts=false", { stdio: "inherit" });
};

function isBuilt() {
  try {
    // A process of its own: this one would remember a failed load.
    execSync(`node -e "require('better-sqlite3')(':memory:')"`, { stdio: "ignore" });
    return true;
  } catch {
    return false;
  }
}
