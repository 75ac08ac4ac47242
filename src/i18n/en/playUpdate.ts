export const playUpdate = {
  readyTitle: "Update ready",
  readyMessage: "A new version of Fenmora has been downloaded. Restart the app to finish updating.",
  restart: "Restart to update",
  later: "Later",
  check: "Check for updates",
  downloading: "The update is downloading",
  upToDate: "No newer version in Google Play",
  checkFailed: "Couldn't check for updates",
} as const;
