/** Phone services that every test gets in their in-memory version, `<name>.memory.ts`. */
const servicesInMemory = ["files", "keyValueStorage", "sealedBytes", "secureStorage"];

for (const name of servicesInMemory) {
  jest.doMock(`@/platform/${name}`, () => jest.requireActual(`@/platform/${name}.memory`));
}
