/** Phone services that every test gets in their in-memory version, `<name>.memory.ts`. */
const servicesInMemory = [
  "alerts",
  "appInfo",
  "appState",
  "barcodeCamera",
  "dateTimePicker",
  "files",
  "haptics",
  "keyValueStorage",
  "launcherShortcuts",
  "links",
  "locales",
  "notifications",
  "photos",
  "pickDocuments",
  "playUpdate",
  "sealedBytes",
  "secureStorage",
  "share",
];

for (const name of servicesInMemory) {
  jest.doMock(`@/platform/${name}`, () => jest.requireActual(`@/platform/${name}.memory`));
}
