import { exportAllData } from "@/db/allData/exportAllData";
import { answerSync, emptyCloud } from "../../../e2e/backend/sync";
import { editAtRandom, randomFrom } from "./testing/editAtRandom";
import { openPhone, type Phone } from "./testing/openPhone";

const MINUTE_MS = 60_000;
const EDITS = Number(process.env.EDITS ?? 1000);

beforeEach(() => {
  jest.useFakeTimers({
    now: new Date("2026-03-05T10:00:00Z"),
    doNotFake: ["nextTick", "queueMicrotask", "setImmediate", "setTimeout", "clearTimeout"],
  });
});

test("after a thousand changes on two phones with different clocks both hold the same", async () => {
  const random = randomFrom(Number(process.env.SEED ?? 7));
  const cloud = emptyCloud();
  let timeMs = Date.now();
  let edits = 0;

  const use = async <Result>(clockMs: number, work: () => Promise<Result>) => {
    jest.setSystemTime(timeMs + clockMs);
    return work();
  };
  const edit = async (phone: Phone, clockMs: number) => {
    timeMs += 500 + random(9_500);
    await use(clockMs, () => editAtRandom(phone, random, ++edits));
  };

  const open = async (clockMs: number) => {
    const phone: Phone = await openPhone(async (id, request) => {
      if (id !== "sync") return { responseBody: '{"communityEnabled":true}' };
      if (edits < EDITS && random(2)) await edit(phone, clockMs);
      timeMs += 1_000;
      const reply = answerSync(cloud, request, timeMs);
      timeMs += 2_000;
      if (edits < EDITS && random(2)) await edit(phone, clockMs);
      jest.setSystemTime(timeMs + clockMs);
      return { responseBody: JSON.stringify(reply) };
    });
    return { phone, clockMs };
  };
  const phones = [await open(7 * MINUTE_MS), await open(-3 * MINUTE_MS)];
  const sync = async ({ phone, clockMs }: (typeof phones)[number]) => {
    timeMs += 1_000;
    await use(clockMs, phone.sync);
  };

  while (edits < EDITS) {
    const some = phones[random(2)];
    if (!some) break;
    if (random(20) === 0) await sync(some);
    else await edit(some.phone, some.clockMs);
  }
  for (const one of [...phones, ...phones, ...phones]) await sync(one);

  const [first, second] = await Promise.all(phones.map(({ phone }) => readDiary(phone)));
  expect(second).toEqual(first);
});

/** All live rows by table and id, but for what each phone has for itself. */
async function readDiary({ db }: Phone): Promise<Record<string, object>> {
  const { profile, note, ...lists } = await exportAllData(db);
  const rows = Object.entries({ ...lists, note: [note] }).flatMap(([table, some]) =>
    some.map((row) => {
      const { user_id, updated_at, enabled, ...shared } = { ...row } as Record<string, unknown>;
      return [`${table} ${shared.id ?? shared.date}`, shared];
    }),
  );
  return Object.fromEntries(rows);
}
