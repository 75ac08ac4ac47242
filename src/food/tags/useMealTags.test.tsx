import { act, renderHook } from "@testing-library/react-native";
import { insertReminder } from "@/db/tables/reminders";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { withDatabase } from "@/db/testing/withDatabase";
import { useNotificationStore } from "@/notifications/center/useNotificationStore";
import { setAccountId } from "@/platform/accountId";
import { notifications } from "@/platform/notifications/notifications.memory";
import { useMealTags } from "./useMealTags";

async function open() {
  const db = await openAppDatabase();
  const { result } = renderHook(useMealTags, { wrapper: withDatabase(db) });
  await act(async () => {});
  return { db, result, names: () => result.current.tags.map((tag) => tag.name) };
}

test("adds, renames and deletes tags; deleting one silences the reminders that wait for it", async () => {
  const { db, result, names } = await open();
  setAccountId("me");
  await act(() => result.current.addTag("Lunch"));
  await act(() => result.current.addTag("Snack"));
  const [lunch, snack] = result.current.tags;
  expect(result.current.tags).toMatchObject([{ sort_order: 0 }, { sort_order: 1 }]);
  expect(lunch?.color).not.toBe(snack?.color);
  expect(await db.all("SELECT DISTINCT user_id FROM meal_tags")).toEqual([{ user_id: "me" }]);
  await act(() => result.current.updateTag(lunch?.id ?? "", "Dinner"));
  expect(names()).toEqual(["Dinner", "Snack"]);

  const reminder = { label: "Walk", hour: 9, minute: 0 };
  await insertReminder(db, { ...reminder, id: "1", conditionTagId: lunch?.id });
  await notifications.schedule(
    "reminder-fire-1",
    { title: "", body: "" },
    { type: "timeInterval", seconds: 10 },
  );
  await act(() => result.current.removeTag(snack?.id ?? ""));
  expect(await notifications.scheduled()).toHaveLength(1);
  await act(() => result.current.removeTag(lunch?.id ?? ""));
  expect(names()).toEqual([]);
  expect(await notifications.scheduled()).toEqual([]);
  expect(useNotificationStore.getState().entries.map((entry) => entry.body)).toEqual([
    'Reminder "Walk" was turned off because the tag "Dinner" was deleted.',
  ]);
});

test("a failed load keeps the tags and can be tried again", async () => {
  const { db, result } = await open();
  await act(() => result.current.addTag("Lunch"));
  jest.spyOn(console, "warn").mockImplementation();
  await db.exec("ALTER TABLE meal_tags RENAME TO hidden");
  await act(() => result.current.reload());
  expect(result.current).toMatchObject({ loading: false, error: true, tags: [{ name: "Lunch" }] });
  await db.exec("ALTER TABLE hidden RENAME TO meal_tags");
  await act(() => result.current.retry());
  expect(result.current).toMatchObject({ loading: false, error: false });
});

test("a tag is deleted even if its reminders can't be silenced now", async () => {
  const { db, result, names } = await open();
  await act(() => result.current.addTag("Lunch"));
  const id = result.current.tags[0]?.id ?? "";
  await insertReminder(db, { id: "1", label: "Run", hour: 9, minute: 0, conditionTagId: id });
  jest.spyOn(console, "warn").mockImplementation();
  jest.spyOn(notifications, "scheduled").mockRejectedValueOnce(new Error("Busy"));
  await act(() => result.current.removeTag(id));
  expect(names()).toEqual([]);
  expect(useNotificationStore.getState().entries.at(0)?.body).toContain("Run");
});
