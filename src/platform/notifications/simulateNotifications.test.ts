import { TAP_ACTION } from "./notifications.types";
import { type QueuedNotification, simulateNotifications } from "./simulateNotifications";

const NINE = Date.parse("2026-05-04T09:00+02:00");
const HOUR_MS = 3_600_000;
const content = { title: "Fenmora", body: "Breakfast", category: "reminder" };

beforeEach(() => jest.useFakeTimers({ now: NINE }));
afterEach(() => jest.useRealTimers());

function simulate(queue: QueuedNotification[] = []) {
  const host = {
    isPermitted: () => true,
    requestPermission: async () => true,
    queue,
    onQueueChange: (next: readonly QueuedNotification[]) => {
      saved = JSON.parse(JSON.stringify(next));
    },
  };
  let saved = queue;
  return { service: simulateNotifications(host), saved: () => saved };
}

test("delivers in order of time, repeats daily ones and forgets single ones", async () => {
  const { service } = simulate();
  const times: string[] = [];
  service.onDelivered(() => {
    const [shown] = service.banners.current();
    times.push(`${shown?.identifier} ${((shown?.deliveredAtMs ?? 0) - NINE) / HOUR_MS}`);
  });

  await service.schedule("daily", content, { type: "daily", hour: 10, minute: 0 });
  await service.schedule("once", content, { type: "timeInterval", seconds: 7200 });
  await service.schedule("replaced", content, { type: "timeInterval", seconds: 60 });
  await service.schedule("replaced", content, { type: "timeInterval", seconds: 1800 });
  await service.schedule("past", content, { type: "date", timeMs: NINE - 1 });
  service.deliverDue(NINE + 25 * HOUR_MS);

  expect(times).toEqual(["replaced 0.5", "daily 1", "once 2", "daily 25"]);
  expect((await service.scheduled()).map((entry) => entry.identifier)).toEqual(["daily"]);
  expect(service.banners.current()).toHaveLength(3);
});

test("a stored schedule goes on where it stopped", async () => {
  const before = simulate();
  await before.service.schedule("once", content, { type: "timeInterval", seconds: 60 });
  await before.service.schedule("cancelled", content, { type: "timeInterval", seconds: 60 });
  await before.service.cancel("cancelled");

  const after = simulate(before.saved());
  after.service.deliverDue(NINE + HOUR_MS);
  const actions = [{ id: "snooze", title: "Snooze", opensApp: false }];
  await after.service.setCategory("reminder", actions);
  expect(after.service.banners.current()).toMatchObject([{ identifier: "once", content, actions }]);
  expect(after.saved()).toEqual([]);
});

test("buttons reach the listeners, or the task while nobody listens; a tap clears the banner", async () => {
  const { service } = simulate();
  const answers: string[] = [];
  await service.setCategory("reminder", [{ id: "snooze", title: "Snooze", opensApp: false }]);
  await service.defineResponseTask(
    "task",
    async ({ action }) => void answers.push(`task ${action}`),
  );
  await service.show(content);
  const identifier = service.banners.current()[0]?.identifier ?? "";

  await service.banners.respond(identifier, "snooze");
  const stop = service.onResponse(({ action }) => answers.push(`listener ${action}`));
  await service.banners.respond(identifier, "snooze");
  await expect(service.banners.respond(identifier, "unknown")).rejects.toThrow("no button");
  expect(service.banners.current()).toHaveLength(1);
  stop();
  await service.banners.respond(identifier, TAP_ACTION);

  expect(answers).toEqual(["task snooze", "listener snooze"]);
  expect(service.banners.current()).toEqual([]);
  expect(service.lastResponse()).toMatchObject({ action: TAP_ACTION, notification: { content } });
});
