import "@/i18n/i18n";
import { getWeightHistory } from "@/db/tables/weightEntries";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { useProfileStore } from "@/diet/profile/useProfileStore";
import { useNotificationStore } from "@/notifications/center/useNotificationStore";
import { requestIntervals } from "@/training/intervals/api/requestIntervals";
import { todayISO } from "@/values/dates";
import { pullFromIntervals } from "./pullFromIntervals";

jest.mock("@/training/intervals/api/requestIntervals", () => ({
  ...jest.requireActual("@/training/intervals/api/requestIntervals"),
  requestIntervals: jest.fn(),
}));

const FAILED = "Something went wrong while syncing with intervals.icu.";

test("a pull from the launcher tells of each step, and a failed one stops no other", async () => {
  jest.spyOn(console, "warn").mockImplementation();
  const db = await openAppDatabase();
  const platform: Record<string, unknown> = {
    activities: [
      { id: "a", name: "Run", calories: 400 },
      { id: "b", name: "Sleep", calories: null },
    ],
    athlete: { icu_weight: 70.4 },
  };
  jest.mocked(requestIntervals).mockImplementation(async (_key, path) => {
    const reply = platform[/\/i1\/(\w+)/.exec(path)?.[1] ?? "athlete"];
    if (!reply) throw new Error("Network request failed");
    return reply;
  });
  const pull = async () => {
    useNotificationStore.setState({ entries: [] });
    await pullFromIntervals(db);
    return useNotificationStore.getState().entries.map(({ title, body }) => [title, body]);
  };

  expect(await pull()).toEqual([]);
  const connection = { intervals_icu_api_key: "key", intervals_icu_athlete_id: "i1" };
  await useProfileStore.getState().update(db, connection);
  const [activities, weight] = [
    "Synced 1 activity from intervals.icu",
    "Weight updated to 70.4 kg from intervals.icu",
  ];
  expect(await pull()).toEqual([["Sync intervals.icu", `${activities}\n${FAILED}\n${weight}`]]);
  expect(useProfileStore.getState().profile.weight_kg).toBe(70.4);

  platform.athlete = { icu_weight: 70 };
  platform.events = [];
  const lines = [
    "No new activities to sync",
    "Events already up to date with intervals.icu",
    "Weight updated to 70 kg from intervals.icu",
  ];
  expect(await pull()).toEqual([["Sync intervals.icu", lines.join("\n")]]);
  expect(await getWeightHistory(db, 9)).toMatchObject([{ date: todayISO(), weight_kg: 70 }]);
});
