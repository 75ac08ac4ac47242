module.exports = {
  rootDir: "..",
  testMatch: ["<rootDir>/e2e/**/*.e2e.ts"],
  testEnvironment: "node",
  testTimeout: 60_000,
  maxWorkers: 4,
  globalSetup: "<rootDir>/e2e/support/startServer.ts",
  globalTeardown: "<rootDir>/e2e/support/stopServer.ts",
  reporters: ["default", "<rootDir>/src/platform/testing/totalsReporter.js"],
};
