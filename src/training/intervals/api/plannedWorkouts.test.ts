import { createPlannedWorkouts, deletePlannedWorkouts } from "./plannedWorkouts";
import { requestIntervals } from "./requestIntervals";

jest.mock("./requestIntervals");
const request = jest.mocked(requestIntervals);
beforeEach(() => request.mockReset());

const workout = (externalId: string, description = "- 10m Z2") => ({
  ...{ externalId, description, date: "2026-03-02", name: "Easy" },
  sport: "bike" as const,
  durationSec: 599.6,
});
const create = (...ids: string[]) =>
  createPlannedWorkouts(
    "key",
    "i1",
    ids.map((id) => workout(id)),
  );

test("each workout gets its own id, whatever the order of the reply", async () => {
  request.mockResolvedValue([{ id: 8, external_id: "b" }, { id: 9, external_id: "a" }, { id: 10 }]);
  await expect(create("a", "b", "c")).resolves.toEqual([
    { externalId: "a", id: "9" },
    { externalId: "b", id: "8" },
    { externalId: "c", id: "10" },
  ]);
  expect(request.mock.calls[0]?.[2]?.body).toContainEqual({
    category: "WORKOUT",
    start_date_local: "2026-03-02T00:00:00",
    type: "Ride",
    name: "Easy",
    description: "- 10m Z2",
    external_id: "a",
    moving_time: 600,
  });
});

test.each([
  [[{ id: 1 }, { id: 2 }], "intervals.icu returned an unexpected bulk response"],
  [{}, "intervals.icu returned an unexpected bulk response"],
  [[{ external_id: "a" }], "intervals.icu response is missing an id"],
])("the reply %j fails", async (reply, message) => {
  request.mockResolvedValue(reply);
  await expect(create("a")).rejects.toThrow(message);
});

test("nothing is sent for no workouts, nor with one that has no text", async () => {
  await create();
  await deletePlannedWorkouts("key", "i1", []);
  await expect(
    createPlannedWorkouts("key", "i1", [workout("a"), workout("b", "   ")]),
  ).rejects.toThrow("workout b has an empty description");
  expect(request).not.toHaveBeenCalled();
});

test("a long id is deleted as it is, not as the nearest number", async () => {
  await deletePlannedWorkouts("key", "i1", ["12", "e5", "9007199254740993"]);
  expect(request.mock.calls[0]?.[2]?.body).toEqual([
    { id: 12 },
    { id: "e5" },
    { id: "9007199254740993" },
  ]);
});
