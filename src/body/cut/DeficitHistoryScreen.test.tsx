import { render, screen } from "@testing-library/react-native";
import "@/i18n/i18n";
import { insertDeficitPhaseRows } from "@/db/rows/insertRows";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { withDatabase } from "@/db/testing/withDatabase";
import { DeficitHistoryScreen } from "./DeficitHistoryScreen";

jest.useFakeTimers({ now: new Date("2026-03-30T10:00"), doNotFake: ["setImmediate"] });

test("the newest cut comes first, and a phase ends the day before the next one", async () => {
  const db = await openAppDatabase();
  const deficit = { kind: "deficit", kcal: 300 } as const;
  await insertDeficitPhaseRows(db, [
    { ...deficit, id: "a", cut_id: "old", start_date: "2025-11-03", end_date: "2025-11-04" },
    { ...deficit, id: "b", cut_id: "new", start_date: "2026-02-02", end_date: "2026-03-23" },
    {
      ...{ id: "c", cut_id: "new", kind: "maintenance", reason: "illness" },
      ...{ start_date: "2026-03-23", end_date: "2026-03-30", kcal: 0 },
    },
    { ...deficit, id: "d", cut_id: "new", start_date: "2026-03-30" },
  ]);
  render(<DeficitHistoryScreen />, { wrapper: withDatabase(db) });
  await screen.findByText("Illness");
  expect(screen.getAllByText(/./).map((text) => text.props.children)).toEqual([
    "Cut started Mon, Feb 2",
    ...["Deficit −300 kcal", "Today – ongoing", "1 day"],
    ...["Illness", "Mon, Mar 23 – Sun, Mar 29", "7 days"],
    ...["Deficit −300 kcal", "Mon, Feb 2 – Sun, Mar 22", "49 days"],
    "Cut started Mon, Nov 3",
    ...["Deficit −300 kcal", "Mon, Nov 3 – Mon, Nov 3", "1 day"],
  ]);
});
