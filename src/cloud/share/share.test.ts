import { appInfo } from "@/platform/appInfo";
import { toBase64Url } from "@/values/base64url";
import { answerShare, type Shares } from "../../../e2e/backend/share";
import * as service from "../appwrite";
import { buildBasketShareUrl, buildDishShareUrl, buildEntryShareUrl } from "./buildShareUrl";
import { parseImportPayload } from "./parseImportPayload";
import { parseQueryParams } from "./parseQueryParams";
import { parseShareIdFromUrl } from "./parseShareIdFromUrl";
import { resolveShareId } from "./resolveShareId";

const shares: Shares = new Map();
let now = 0;
const runFunction = jest.spyOn(service, "runFunction");

beforeEach(() => {
  shares.clear();
  now = Date.now();
  appInfo.extra = {};
  runFunction.mockClear().mockImplementation(async (_, request) => {
    const { status, body } = answerShare(shares, request, now);
    return reply(status, JSON.stringify(body));
  });
});

const reply = (responseStatusCode: number, responseBody: string) =>
  ({ responseStatusCode, responseBody, status: "completed", errors: "" }) as service.Execution;

const soup = { kcal: 90, protein_g: 3, fat_g: 2, carbs_g: 14, fiber_g: 1, quantity: 300 };
const entry = { food_name: "Żurek 🥣", ...soup };
const oats = {
  food_name: "Oats",
  weight: 50,
  kcal_per_100: 370,
  protein_per_100: 13,
  fat_per_100: 7,
  carbs_per_100: 60,
  fiber_per_100: 10,
};

/** What somebody gets who pastes the link or opens it. */
async function receive(link: string) {
  const short = parseShareIdFromUrl(link);
  if (!short) {
    const { type, data } = parseQueryParams(link);
    return parseImportPayload(type, data);
  }
  const share = await resolveShareId(short.id, short.key);
  return share.ok ? parseImportPayload(share.type, share.data) : share.reason;
}

test.each([
  ["", /^fenmora:\/\/\/s\/\w{8}#[\w-]{43}$/, /^fenmora:\/\/\/import\?type=\w+&data=[\w-]+$/],
  [
    "https://Share.example/app/import",
    /^https:\/\/Share\.example\/app\/s\/\w{8}#[\w-]{43}$/,
    /^https:\/\/Share\.example\/app\/import\?type=\w+&data=[\w-]+$/,
  ],
])("what is shared arrives, with the links' base %j", async (shareLinkBase, short, long) => {
  appInfo.extra = { shareLinkBase };
  const share = async () => [
    await buildEntryShareUrl({ ...entry, pieces: 2, barcode: "5901234123457" }),
    await buildDishShareUrl({
      name: "Breakfast",
      ingredients: [
        { ...oats, pieces: 1.2, barcode: "12345" },
        { ...oats, pieces: null, barcode: "036000 291452" },
      ],
    }),
    await buildBasketShareUrl([{ ...entry, active: false }, entry]),
  ];
  const received = [
    { ...entry, v: 1, type: "entry", pieces: 2, barcode: "5901234123457" },
    {
      v: 1,
      type: "dish",
      name: "Breakfast",
      ingredients: [
        { ...oats, pieces: 1 },
        { ...oats, pieces: 1, barcode: "0036000291452" },
      ],
    },
    {
      v: 1,
      type: "basket",
      items: [
        { ...entry, pieces: 1, active: false },
        { ...entry, pieces: 1, active: true },
      ],
    },
  ];

  const shortLinks = await share();
  expect(JSON.stringify([...shares.values()])).not.toContain("Oats");
  runFunction.mockRejectedValueOnce(new Error("offline"));
  runFunction.mockResolvedValueOnce(reply(500, ""));
  runFunction.mockResolvedValueOnce(reply(200, '{"id":7}'));
  const longLinks = await share();

  for (const link of shortLinks) expect(link).toMatch(short);
  for (const link of longLinks) expect(link).toMatch(long);
  expect(await Promise.all(shortLinks.map(receive))).toEqual(received);
  expect(await Promise.all(longLinks.map(receive))).toEqual(received);
});

test("what is too much for the service travels in the link", async () => {
  const items = Array.from({ length: 300 }, () => entry);
  const link = await buildBasketShareUrl(items);
  expect(runFunction).not.toHaveBeenCalled();
  expect(await receive(link)).toMatchObject({ type: "basket", items });
});

test("a link that can't be opened says why", async () => {
  const link = await buildEntryShareUrl(entry);
  const otherKey = (await buildEntryShareUrl(entry)).split("#")[1];
  const [path = "", key = ""] = link.split("#");
  const damaged = `${key.slice(0, 20)}${key[20] === "A" ? "B" : "A"}${key.slice(21)}`;
  expect(await receive(path)).toBe("invalid_key");
  expect(await receive(`${path}#${otherKey}`)).toBe("invalid_key");
  expect(await receive(`${path}#${damaged}`)).toBe("invalid_key");
  expect(await receive(`${path.slice(0, -8)}AAAAAAAA#${key}`)).toBe("not_found");

  const id = path.slice(-8);
  for (const [answer, reason] of [
    [reply(404, ""), "not_found"],
    [reply(400, ""), "not_found"],
    [reply(410, ""), "expired"],
    [reply(500, '{"type":"entry"}'), "network"],
    [reply(200, ""), "network"],
    [reply(200, "[]"), "network"],
    [reply(200, '{"type":"food","payload":"AAAA"}'), "not_found"],
    // A payload that is no text was never a share, whatever the key.
    [reply(200, '{"type":"entry","payload":5}'), "not_found"],
  ] as const) {
    runFunction.mockResolvedValueOnce(answer);
    expect(await resolveShareId(id, null)).toEqual({ ok: false, reason });
  }
  runFunction.mockRejectedValueOnce(new Error("offline"));
  expect(await receive(link)).toBe("network");
  now += 365 * 24 * 60 * 60 * 1000;
  expect(await receive(link)).toBe("expired");

  runFunction.mockClear();
  expect(await resolveShareId("abc-1234", key)).toMatchObject({ reason: "not_found" });
  expect(runFunction).not.toHaveBeenCalled();
});

test("a service that never answers holds nobody up", async () => {
  jest.useFakeTimers();
  runFunction.mockReturnValue(new Promise(() => {}));
  const share = resolveShareId("abcd1234", null);
  await jest.advanceTimersByTimeAsync(15_000);
  expect(await share).toMatchObject({ reason: "network" });
  jest.useRealTimers();
});

const KEY = "k".repeat(43);

test.each([
  [`Look: https://share.example/s/abcd1234#${KEY} – tasty!`, KEY],
  [`SHARE.example/s/abcd1234?k=${KEY}`, KEY],
  [`(share.example/s/abcd1234/?a=1&k=${KEY})`, KEY],
  [`share.example/s/abcd1234#${KEY}k`, null],
  [`  fenmora:///s/abcd1234#${KEY}\n`, KEY],
  ["fenmora-dev://host:8081/--/s/abcd1234", null],
  ["exp://10.0.0.1:8081/--/s/abcd1234", null],
  ["fenmora://s/abcd1234", undefined],
  ["my.share.example/s/abcd1234", undefined],
  ["othershare.example/s/abcd1234", undefined],
  ["share-example/s/abcd1234", undefined],
  ["share.example/s/abcd12345", undefined],
  ["https://other.example/s/abcd1234", undefined],
])("%j holds the key %j", (text, key) => {
  appInfo.extra = { shareLinkBase: "https://share.example/import" };
  expect(parseShareIdFromUrl(text)).toEqual(key === undefined ? null : { id: "abcd1234", key });
});

test("what a query holds is read, and the rest left out", () => {
  expect(parseQueryParams("x?a=1=2&b&c=%zz&d=%C5%BC+x&a%20b=&a=3#end")).toEqual({
    a: "3#end",
    d: "ż+x",
    "a b": "",
  });
  expect(parseQueryParams("a=1")).toEqual({});
});

describe("contents that aren't sound are refused as a whole", () => {
  const read = (type: string, payload: object) =>
    parseImportPayload(type, toBase64Url(new TextEncoder().encode(JSON.stringify(payload))));
  const basket = (item: object) => ({ v: 1, items: [entry, { ...entry, ...item }] });
  const dish = (ingredient: object) => ({
    v: 1,
    name: "Dish",
    ingredients: [oats, { ...oats, ...ingredient }],
  });

  test.each([
    ["entry", { v: 2, ...entry }],
    ["entry", { v: 1, ...entry, pieces: 0.5 }],
    ["entry", { v: 1, ...entry, pieces: null }],
    ["entry", { v: 1, ...entry, kcal: "90" }],
    ["entry", { v: 1, ...entry, kcal: -90 }],
    ["entry", { v: 1, ...entry, fiber_g: null }],
    ["entry", { v: 1, ...entry, food_name: undefined }],
    ["dish", { v: 1, name: "Dish", ingredients: [] }],
    ["dish", { ...dish({}), name: 5 }],
    ["dish", dish({ weight: null })],
    ["dish", dish({ weight: 1e300 })],
    ["dish", { v: 1, name: "Dish", ingredients: [oats, null] }],
    ["basket", { v: 1, items: [] }],
    ["basket", basket({ active: "yes" })],
    ["toString", { v: 1, ...entry }],
  ])("%s %j", (type, payload) => expect(read(type, payload)).toBeNull());

  test("but for what may be missing", () => {
    expect(read("entry", { v: 1, ...entry, pieces: 2.5, barcode: 5 })).toEqual({
      v: 1,
      type: "entry",
      ...entry,
      pieces: 3,
    });
    expect(read("dish", dish({ pieces: null, fiber_per_100: undefined }))).toMatchObject({
      ingredients: [{}, { pieces: 1, fiber_per_100: 0 }],
    });
    expect(parseImportPayload("entry", "no base64!")).toBeNull();
  });
});
