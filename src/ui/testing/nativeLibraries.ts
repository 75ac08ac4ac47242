import "react-native-gesture-handler/jestSetup";

/** Stands in for what the libraries for gestures, the keyboard and insets have only on a phone. */
jest.doMock("react-native-keyboard-controller", () =>
  jest.requireActual("react-native-keyboard-controller/jest"),
);
jest.doMock(
  "react-native-safe-area-context",
  () => jest.requireActual("react-native-safe-area-context/jest/mock").default,
);

/** What the library says about itself in every test of a gesture. */
const NOISE = "Some of the callbacks in the gesture are worklets";

for (const level of ["error", "warn"] as const) {
  const log = console[level];
  console[level] = (...values) => {
    if (!String(values[0]).includes(NOISE)) log(...values);
  };
}
