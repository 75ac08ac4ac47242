import { act, fireEvent, screen } from "@testing-library/react-native";
import { upsertWeek } from "@/db/tables/trainingPlans";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { useProfileStore } from "@/diet/profile/useProfileStore";
import "@/i18n/i18n";
import { openScreens } from "@/shell/testing/openScreens";
import { getWeekStart, shiftDay, todayISO } from "@/values/dates";
import { addPlan } from "../testing/planRun";
import { TrainingPlanScreen } from "./TrainingPlanScreen";

test("after a break, too, a summary that was made too early is not called missing", async () => {
  const db = await openAppDatabase();
  const monday = shiftDay(getWeekStart(todayISO()), -7);
  await useProfileStore.getState().update(db, {
    recovery_reason: "illness",
    recovery_start_date: monday,
    recovery_end_date: shiftDay(monday, 4),
  });
  await addPlan(db, { start_date: monday });
  await upsertWeek(db, {
    ...{ id: "w", plan_id: "p", week_index: 1, phase: "build", week_start: monday },
    summary_json: JSON.stringify({ weekStart: monday, generatedAt: `${monday}T12:00:00.000Z` }),
  });
  await openScreens(db, { "training-plan": TrainingPlanScreen }, ["/training-plan"]);
  await act(() => jest.advanceTimersByTimeAsync(50));
  fireEvent.press(screen.getByText("Plan"));
  screen.getByText("Generate a soft restart week");
  screen.getByText(/^The summary was made on/);
  expect(screen.queryByText(/^Summarize the last week first/)).toBeNull();

  const restart = () => screen.getByRole("button", { name: "Generate a soft restart week" });
  expect(restart()).toBeDisabled();
  fireEvent.press(screen.getByRole("switch", { name: "Generate without summary" }));
  expect(restart()).toBeEnabled();
});

test("a plan tells where it stands, and how much of it there is", async () => {
  const db = await openAppDatabase();
  const monday = shiftDay(getWeekStart(todayISO()), -14);
  const run = { date: monday, externalId: "run" };
  await addPlan(db, { start_date: monday, total_weeks: 12, level: "beginner" });
  await upsertWeek(db, {
    ...{ id: "w", plan_id: "p", week_index: 1, phase: "build", week_start: monday },
    sessions_json: JSON.stringify({ version: 1, sessions: [run, run] }),
  });
  await openScreens(db, { "training-plan": TrainingPlanScreen }, ["/training-plan"]);
  await act(() => jest.advanceTimersByTimeAsync(50));
  fireEvent.press(screen.getByText("Plan"));
  const position = ["Week 3 of 12", "Easy week", "Beginner"];
  const generated = ["1 week", "2"];
  for (const text of [...position, ...generated]) screen.getByText(text);
});
