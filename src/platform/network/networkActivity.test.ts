import { installNetworkActivityTracking, useNetworkActivityStore } from "./networkActivity";

const inFlight = () => useNetworkActivityStore.getState().inFlight;

test("every request counts once while it runs, also when it fails", async () => {
  const running: { resolve(value: string): void; reject(error: Error): void }[] = [];
  const plainFetch = globalThis.fetch;
  globalThis.fetch = jest.fn(function (this: unknown) {
    if (this !== globalThis) throw new TypeError("Illegal invocation");
    return new Promise((resolve, reject) => running.push({ resolve, reject }));
  }) as never;
  installNetworkActivityTracking();
  installNetworkActivityTracking();

  const [first, second] = [fetch("https://one.test"), fetch("https://two.test")];
  expect(inFlight()).toBe(2);
  running[0]?.resolve("reply");
  expect(await first).toBe("reply");
  expect(inFlight()).toBe(1);
  running[1]?.reject(new Error("offline"));
  await expect(second).rejects.toThrow("offline");
  expect(inFlight()).toBe(0);

  useNetworkActivityStore.getState().end();
  expect(inFlight()).toBe(0);
  globalThis.fetch = plainFetch;
});
