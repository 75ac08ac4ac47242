import "react-native-gesture-handler/jestSetup";

/** Tests of gestures and overlays import this first: it stands in for what only a phone has. */
jest.doMock("react-native-keyboard-controller", () =>
  jest.requireActual("react-native-keyboard-controller/jest"),
);
jest.doMock(
  "react-native-safe-area-context",
  () => jest.requireActual("react-native-safe-area-context/jest/mock").default,
);
