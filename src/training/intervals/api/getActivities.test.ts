import { toActivityMetrics } from "../toActivityMetrics";
import { getActivitiesForDate } from "./getActivities";
import { requestIntervals } from "./requestIntervals";

jest.mock("./requestIntervals");

test("an activity is read with its sport and what was measured", async () => {
  jest.mocked(requestIntervals).mockResolvedValue([
    {
      id: "i7",
      type: "VirtualRun",
      start_date_local: "2026-03-02T23:10:00",
      calories: 400,
      moving_time: 1800,
      average_heartrate: "140",
      icu_average_watts: null,
      average_watts: 210,
    },
    { id: 8, type: "constructor" },
    { id: 9, calories: 1e300 },
    { name: "No id" },
  ]);
  const activities = await getActivitiesForDate("key", "i1", "2026-03-02");
  expect(activities.map(({ id, name, date, calories }) => [id, name, date, calories])).toEqual([
    ["i7", "VirtualRun", "2026-03-02", 400],
    ["8", "constructor", null, null],
    ["9", "Activity", null, null],
  ]);
  expect(activities.map(toActivityMetrics)).toEqual([
    { sport: "run", movingTimeS: 1800, avgWatts: 210 },
    { sport: "other" },
    {},
  ]);
});

test("a reply that is no list doesn't say that nothing was done", async () => {
  jest.mocked(requestIntervals).mockResolvedValue({ error: "busy" });
  await expect(getActivitiesForDate("key", "i1", "2026-03-02")).rejects.toThrow(
    "intervals.icu request failed",
  );
});
