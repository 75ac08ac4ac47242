process.env.TZ = "Europe/Warsaw";

module.exports = {
  reporters: ["default", "<rootDir>/src/platform/testing/totalsReporter.js"],
  preset: "jest-expo/android",
  resolver: "react-native-worklets/jest/resolver.js",
  testMatch: ["<rootDir>/src/**/*.test.{ts,tsx}"],
  setupFiles: ["<rootDir>/src/platform/testing/setup.ts"],
  moduleNameMapper: {
    "^@/(.*)$": "<rootDir>/src/$1",
    "\\.css$": "<rootDir>/src/platform/testing/emptyStyles.ts",
  },
};
