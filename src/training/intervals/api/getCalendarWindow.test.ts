import { getCalendarWindow, getPlannedSessions } from "./getCalendarWindow";
import { requestIntervals } from "./requestIntervals";

jest.mock("./requestIntervals");
const reply = (value: unknown) => jest.mocked(requestIntervals).mockResolvedValue(value);
const read = () => getCalendarWindow("key", "i1", "2026-03-01", "2026-03-31");

const at = (date: string) => ({ start_date_local: `${date}T08:00:00` });

test("races and workouts are picked from the calendar and sorted by date", async () => {
  reply([
    { id: 2, category: "RACE_C", name: "Late", ...at("2026-03-20") },
    { id: 1, category: "RACE_X", ...at("2026-03-10"), description: " ", distance: "10" },
    { id: 3, category: "WORKOUT", type: "Ride", paired_activity_id: "", ...at("2026-03-02") },
    { id: 4, category: "WORKOUT", ...at("2026-03-01"), workout_doc: { steps: [{}] } },
    { id: 5, category: "WORKOUT", paired_activity_id: 77, ...at("2026-03-02") },
    { id: 6, category: "NOTE", ...at("2026-03-02") },
    { category: "WORKOUT", name: "No id", ...at("2026-03-02") },
    { id: 7, category: "RACE_A", name: "No date" },
    null,
  ]);
  const { races, sessions } = await read();
  expect(races).toEqual([
    expect.objectContaining({ id: "1", name: "Race", priority: "A", date: "2026-03-10" }),
    expect.objectContaining({ id: "2", name: "Late", priority: "C" }),
  ]);
  expect(races[0]).toMatchObject({ description: null, distanceM: null });
  expect(sessions).toEqual([
    expect.objectContaining({ id: "4", name: "Session", steps: [{}] }),
    expect.objectContaining({ id: "3", name: "Ride", sport: "Ride", pairedActivityId: null }),
    expect.objectContaining({ id: "5", pairedActivityId: "77" }),
  ]);
});

test("a reply that is no list is no empty calendar", async () => {
  reply({ error: "busy" });
  await expect(read()).rejects.toThrow("intervals.icu request failed");
  await expect(getPlannedSessions("key", "i1", "2026-03-01", "2026-03-31")).rejects.toThrow(
    "intervals.icu request failed",
  );
});
