import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { router } from "expo-router";
import type { ComponentProps } from "react";
import "@/i18n/i18n";
import { createPlan, upsertWeek } from "@/db/tables/trainingPlans";
import { addSession } from "@/db/testing/addEvent";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { withDatabase } from "@/db/testing/withDatabase";
import { PlanWeekButton } from "./PlanWeekButton";

test("the button leads to the plan's week, where there is one", async () => {
  const db = await openAppDatabase();
  const start = "2026-03-02";
  await createPlan(db, {
    id: "plan",
    target_kind: "text",
    level: "beginner",
    hours_per_week: 5,
    start_date: start,
  });
  await upsertWeek(db, {
    id: "week",
    plan_id: "plan",
    week_index: 1,
    phase: "build",
    week_start: start,
    sessions_json: '{"sessions":[{"eventId":"7"}]}',
  });
  await addSession(db, "intervals:7", { pairedActivityId: "i70" }, { intervals_id: "7" });

  const log: string[] = [];
  jest.spyOn(router, "push").mockImplementation((link) => log.push(String(link)));
  const show = async (props: ComponentProps<typeof PlanWeekButton>) => {
    render(<PlanWeekButton {...props} onBeforeNavigate={() => log.push("closed")} />, {
      wrapper: withDatabase(db),
    });
    await act(() => new Promise(setImmediate));
    const button = screen.queryByRole("button", { name: "Open plan week" });
    if (button) fireEvent.press(button);
    return log.splice(0);
  };
  const opened = ["closed", "/training-plan-week?planId=plan&weekId=week"];
  expect(await show({ sessionEventId: "7" })).toEqual(opened);
  expect(await show({ activityId: "i70" })).toEqual(opened);
  expect(await show({ sessionEventId: "8", activityId: "i70" })).toEqual([]);
  expect(await show({})).toEqual([]);
});
