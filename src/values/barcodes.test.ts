import { isValidGtin, normalizeBarcode } from "./barcodes";

test.each([
  ["036000291452", "0036000291452"],
  [" 5-901234 123457\n", "5901234123457"],
  ["1234", "1234"],
  ["none", null],
  ["", null],
])("the code in %j is %j", (text, code) => {
  expect(normalizeBarcode(text)).toBe(code);
});

test.each([
  ["5901234123457", true],
  ["036000291452", true],
  ["96385074", true],
  ["10614141000415", true],
  ["5901234123458", false],
  ["5901234123475", false],
  ["12345670123", false],
  ["5901234123457 ", false],
  ["5901234123457\n", false],
  ["", false],
])("%j is a product code: %s", (text, isValid) => {
  expect(isValidGtin(text)).toBe(isValid);
});
