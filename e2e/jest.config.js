module.exports = {
  rootDir: "..",
  testMatch: ["<rootDir>/e2e/**/*.e2e.ts"],
  testEnvironment: "node",
  // Only a test that hangs takes so long, however busy the machine is. What doesn't appear fails earlier.
  testTimeout: 1_800_000,
  maxWorkers: 4,
  globalSetup: "<rootDir>/e2e/support/startServer.ts",
  globalTeardown: "<rootDir>/e2e/support/stopServer.ts",
  reporters: ["default", "<rootDir>/src/platform/testing/totalsReporter.js"],
};
