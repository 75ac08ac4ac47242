import { act, fireEvent, screen } from "@testing-library/react-native";
import { router } from "expo-router";
import "@/i18n/i18n";
import { insertTrainingPlanRow } from "@/db/rows/insertRows";
import { addEvent } from "@/db/testing/addEvent";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { openScreens } from "@/shell/testing/openScreens";
import { useHeaderMenuStore } from "@/ui/header/headerActions";
import { addPlan } from "../testing/planRun";
import { TrainingPlansScreen } from "./TrainingPlansScreen";

test("every plan can be opened, whatever became of its race", async () => {
  const db = await openAppDatabase();
  // The platform's races are deleted once they are over.
  const race = { name: "Marathon", source: "intervals", date: "2026-10-11" } as const;
  await addEvent(db, { id: "race", ...race, deleted_at: "2026-10-13T08:00:00.000Z" });
  const common = { level: "beginner", hours_per_week: 4, start_date: "2026-07-01" };
  const goal = { ...common, target_kind: "text", status: "active" } as const;
  await insertTrainingPlanRow(db, { ...goal, id: "a", target_text: "This phone's" });
  await insertTrainingPlanRow(db, { ...goal, id: "b", target_text: "The other phone's" });
  const ended = {
    ...common,
    target_kind: "event",
    status: "ended",
    ended_at: "2026-06-30T10:00:00.000Z",
  } as const;
  await insertTrainingPlanRow(db, { ...ended, id: "c", target_event_id: "race" });
  await insertTrainingPlanRow(db, { ...ended, id: "d", target_event_id: "unknown race" });

  const screens = { "training-plan": () => null, "training-plans": TrainingPlansScreen };
  const app = await openScreens(db, screens, ["/training-plans"]);
  const settle = () => act(() => jest.advanceTimersByTimeAsync(400));
  await settle();
  expect(useHeaderMenuStore.getState().onAdd).toBeNull();
  // Also of the one that ended before it began.
  expect(screen.getAllByText("From Jul 1")).toHaveLength(4);
  for (const [name, planId] of [
    ["This phone's", "a"],
    ["The other phone's", "b"],
    ["Marathon", "c"],
    ["Not set", "d"],
  ] as const) {
    fireEvent.press(screen.getByRole("button", { name }));
    await settle();
    expect(app.getSearchParams()).toEqual({ planId });
    act(() => router.back());
    await settle();
  }
});

test("a plan leads up to its race, also once that was moved", async () => {
  const db = await openAppDatabase();
  await addEvent(db, { id: "race", date: "2026-10-18" });
  await addPlan(db, {
    start_date: "2026-07-01",
    target_event_id: "race",
    event_date: "2026-10-11",
  });
  await openScreens(db, { "training-plans": TrainingPlansScreen }, ["/training-plans"]);
  await act(() => jest.advanceTimersByTimeAsync(50));
  screen.getByText("Jul 1 – Oct 18");
});
