import { act, render, screen } from "@testing-library/react-native";
import { Text } from "react-native";
import { DatabaseContext } from "@/db/live/DatabaseProvider";
import { addEntry } from "@/db/testing/addEntry";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { LoggedDay, useDayImpact } from "./LoggedDay";

const date = "2026-06-06";
const soup = { kcal: 195, protein: 0, fat: 0, carbs: 0, fiber: 0 };

const Eaten = () => <Text>{useDayImpact(soup).beforeKcal}</Text>;

test("a food that is being saved doesn't count as eaten before itself", async () => {
  const db = await openAppDatabase();
  const editor = (isSaving: boolean) => (
    <DatabaseContext value={db}>
      <LoggedDay date={date} isSaving={isSaving}>
        <Eaten />
      </LoggedDay>
    </DatabaseContext>
  );
  await addEntry(db, { date, kcal: 300 });
  render(editor(false));
  await screen.findByText("300");

  screen.rerender(editor(true));
  await act(() => addEntry(db, { date, kcal: soup.kcal }));
  await act(() => new Promise((resolve) => setTimeout(resolve, 50)));
  expect(screen.getByText("300")).toBeTruthy();

  screen.rerender(editor(false));
  expect(screen.getByText("495")).toBeTruthy();
});
