import { act, fireEvent, screen, within } from "@testing-library/react-native";
import { router } from "expo-router";
import { renderRouter } from "expo-router/testing-library";
import { StyleSheet, View } from "react-native";
import { Path } from "react-native-svg";
import "@/i18n/i18n";
import { addEntry } from "@/db/testing/addEntry";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { withDatabase } from "@/db/testing/withDatabase";
import { useProfileStore } from "@/diet/profile/useProfileStore";
import type { Database } from "@/platform/database/database.types";
import { getPalettes } from "@/ui/theme/palette";
import { StatsScreen } from "./StatsScreen";

/** Needs 2,500 kcal a day, which is its target. */
const profile = { rmr_override: 2500 / 1.2, activity_level: "sedentary" } as const;

let db: Database;
beforeEach(async () => {
  db = await openAppDatabase();
  await useProfileStore.getState().update(db, profile);
  await addEntry(db, { date: "2026-03-05", kcal: 2000 });
  await addEntry(db, { date: "2026-02-26", kcal: 2600 });
  renderRouter({ index: () => null, stats: StatsScreen }, { wrapper: withDatabase(db) });
  // The router has brought a clock of its own. This is a Thursday.
  jest.useFakeTimers({ now: new Date("2026-03-05T10:00"), doNotFake: ["setImmediate"] });
  act(() => router.push("/stats"));
  await settle();
});

const settle = async () => {
  for (let round = 0; round < 5; round++) await act(() => new Promise(setImmediate));
};

async function press(name: string) {
  fireEvent.press(screen.getByRole(/week/.test(name) ? "button" : "radio", { name }));
  await settle();
}

test("the current week tells where it is heading, one that is over only how it went", async () => {
  expect(screen.getByText("Day 4 of 7 · 2,000 kcal/day left")).toBeOnTheScreen();
  expect(screen.getByText("Forecast")).toBeOnTheScreen();
  expect(screen.getByRole("button", { name: "Next week" })).toBeDisabled();

  await press("Previous week");
  await press("Trends");
  expect(await screen.findByText("8 weeks vs target")).toBeOnTheScreen();
  await press("Week");
  expect(screen.getByText(/^Last week \(Feb.23.–.Mar.1\)$/)).toBeOnTheScreen();
  expect(screen.getByLabelText("Thursday, 2,600 kcal, target 2,500 kcal")).toBeOnTheScreen();
  expect(screen.queryByText(/^Day|Forecast/)).toBeNull();
});

test("what went over its target stands out, in the trends and among the days of four weeks", async () => {
  const { danger, tabTint } = getPalettes(null).light;
  await press("Trends");
  const chart = await screen.findByLabelText("2/23: 2600, 3/2: 2000");
  fireEvent(chart, "layout", { nativeEvent: { layout: { width: 300 } } });
  const bars = within(chart).UNSAFE_getAllByType(Path).slice(0, 2);
  expect(bars.map(({ props }) => props.fill)).toEqual([danger, tabTint]);

  await press("Breakdown");
  await screen.findByText("Days logged");
  // A ring and a dot for each day, from Monday, February 9.
  const colors = screen
    .UNSAFE_getAllByType(View)
    .flatMap(({ props }) => StyleSheet.flatten(props.style)?.borderColor ?? []);
  const dots = colors.filter((_color, index) => index % 2 === 1).slice(0, 28);
  const daysIn = (color: string) => dots.flatMap((dot, day) => (dot === color ? day : []));
  expect([daysIn(danger), daysIn(tabTint)]).toEqual([[17], [24]]);
});

test("a week that can't be read shows no other one", async () => {
  jest.spyOn(console, "warn").mockImplementation();
  await db.exec("ALTER TABLE daily_targets RENAME TO hidden");
  await press("Previous week");
  expect(screen.queryByText("Week budget")).toBeNull();
  await db.exec("ALTER TABLE hidden RENAME TO daily_targets");
  fireEvent.press(screen.getByText("Try again"));
  await settle();
  expect(screen.getByText("2,600 +100")).toBeOnTheScreen();
});
