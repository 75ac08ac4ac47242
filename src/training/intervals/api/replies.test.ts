import { getActivityMessages } from "./activityMessages";
import { getWellness } from "./getWellness";
import { requestIntervals } from "./requestIntervals";

jest.mock("./requestIntervals");
const reply = (value: unknown) => jest.mocked(requestIntervals).mockResolvedValue(value);

test("wellness days come by date, without those that have none", async () => {
  reply([{ id: "2026-03-02T05:00", hrv: 60 }, { id: "2026-3-1" }, null, { id: "2026-03-01" }]);
  const days = await getWellness("key", "i1", "2026-03-01", "2026-03-02");
  expect(days.map(({ date, hrv }) => [date, hrv])).toEqual([
    ["2026-03-01", null],
    ["2026-03-02", 60],
  ]);
});

test("deleted messages and those without a text are left out", async () => {
  reply([
    { id: 1, content: " First", deleted: null, created: " " },
    { id: 2, content: "Gone", deleted: "2026-03-01T10:00:00Z" },
    { id: 3, content: null },
    { id: 4, content: "", created: "2026-03-02" },
  ]);
  await expect(getActivityMessages("key", "i7")).resolves.toEqual([
    { id: "1", content: " First", created: null },
    { id: "4", content: "", created: "2026-03-02" },
  ]);
});
