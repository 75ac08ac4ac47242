process.env.TZ = "Europe/Warsaw";

module.exports = {
  reporters: ["default", "<rootDir>/src/platform/testing/totalsReporter.js"],
  preset: "jest-expo/android",
  resolver: "react-native-worklets/jest/resolver.js",
  // A busy machine takes its time to draw whole screens.
  testTimeout: 15_000,
  testMatch: ["<rootDir>/src/**/*.test.{ts,tsx}"],
  globalSetup: "<rootDir>/src/platform/testing/buildTestDatabase.js",
  setupFiles: [
    "<rootDir>/src/platform/testing/setup.ts",
    "<rootDir>/src/ui/testing/nativeLibraries.ts",
  ],
  moduleNameMapper: {
    "^@/(.*)$": "<rootDir>/src/$1",
    // Its main file is an ES module, which jest can't load.
    "^marked$": "<rootDir>/node_modules/marked/lib/marked.umd.js",
    "^lucide-react-native/icons/(.*)$":
      "<rootDir>/node_modules/lucide-react-native/dist/cjs/icons/$1.js",
  },
};
