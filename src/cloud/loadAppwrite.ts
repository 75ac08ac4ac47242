/** 290 KB, which no start of the app waits for. In a file of its own since jest can't do it. */
export function loadAppwrite(): Promise<typeof import("react-native-appwrite")> {
  return import("react-native-appwrite");
}
