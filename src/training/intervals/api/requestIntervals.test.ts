import { appInfo } from "@/platform/appInfo";
import { requestIntervals } from "./requestIntervals";

const fetchMock = jest.spyOn(globalThis, "fetch");
const reply = (text: string, status = 200) =>
  ({ ok: status < 300, status, text: async () => text }) as Response;
const neverEnds = new Promise<never>(() => {});

beforeEach(() => {
  jest.useFakeTimers();
  fetchMock.mockReset();
  Object.assign(appInfo, { extra: { intervals: { api: "https://platform.test/api" } } });
});
afterEach(() => jest.useRealTimers());

test("a request carries the key and no cookies, and gives what was sent back", async () => {
  fetchMock.mockResolvedValue(reply('{"id":1}'));
  const options = { method: "POST", body: { content: "ż" } } as const;
  await expect(requestIntervals("key", "/athlete/i1", options)).resolves.toEqual({ id: 1 });
  expect(fetchMock).toHaveBeenCalledWith(
    "https://platform.test/api/athlete/i1",
    expect.objectContaining({
      method: "POST",
      body: '{"content":"ż"}',
      credentials: "omit",
      headers: expect.objectContaining({
        Authorization: "Basic QVBJX0tFWTprZXk=",
        "Content-Type": "application/json",
      }),
    }),
  );
  expect(jest.getTimerCount()).toBe(0);
});

const FAILED = "intervals.icu request failed";

test.each<[string, () => Promise<Response>, string]>([
  ["a refusal", async () => reply("{}", 401), `${FAILED}: 401`],
  ["no network", () => Promise.reject(new TypeError("offline")), FAILED],
  ["a reply that is no JSON", async () => reply("<html>"), FAILED],
  ["no reply in time", () => neverEnds, FAILED],
  [
    "a body that never ends",
    async () => ({ ...reply(""), text: () => neverEnds }) as Response,
    FAILED,
  ],
])("%s fails with a message to show", async (_case, answer, message) => {
  fetchMock.mockImplementation(answer);
  const request = expect(requestIntervals("key", "/")).rejects.toThrow(
    expect.objectContaining({ name: "IntervalsIcuError", message }),
  );
  await jest.advanceTimersByTimeAsync(10_000);
  await request;
});

test("a refusal is known by its status", async () => {
  fetchMock.mockResolvedValue(reply("{}", 404));
  await expect(requestIntervals("key", "/")).rejects.toMatchObject({ status: 404 });
});

test("a key that can't be sent fails like any other request", async () => {
  await expect(requestIntervals("klucz-ż", "/")).rejects.toThrow(FAILED);
});

test("the caller can stop a request, also before it starts", async () => {
  fetchMock.mockReturnValue(neverEnds);
  const controller = new AbortController();
  const running = requestIntervals("key", "/", { signal: controller.signal });
  controller.abort();
  await expect(running).rejects.toThrow(FAILED);
  await expect(requestIntervals("key", "/", { signal: controller.signal })).rejects.toThrow(FAILED);
});

test("an empty reply is fine where nothing is read", async () => {
  fetchMock.mockResolvedValue(reply(""));
  await expect(requestIntervals("key", "/", { mayBeEmpty: true })).resolves.toBeNull();
});
