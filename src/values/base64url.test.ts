import { fromBase64Url, toBase64Url } from "./base64url";

test("bytes of every length come back, and look as others write them", () => {
  for (let length = 0; length < 70; length++) {
    const bytes = Uint8Array.from({ length }, (_, place) => (place * 151 + length * 7) % 256);
    const text = toBase64Url(bytes);
    expect(text).toBe(Buffer.from(bytes).toString("base64url"));
    expect(fromBase64Url(text)).toEqual(bytes);
    expect(fromBase64Url(Buffer.from(bytes).toString("base64"))).toEqual(bytes);
  }
});

test.each(["a", "abcde", "ab c", "ab=c", "zażółć", "abc==="])("%j is refused", (text) => {
  expect(() => fromBase64Url(text)).toThrow();
});
