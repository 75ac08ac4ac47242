import { act, fireEvent, screen } from "@testing-library/react-native";
import { addEntry } from "@/db/testing/addEntry";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { useHistoryFilterStore } from "@/food/filters/useHistoryFilterStore";
import "@/i18n/i18n";
import { openScreens } from "@/shell/testing/openScreens";
import { todayISO } from "@/values/dates";
import { HistoryScreen } from "./HistoryScreen";

test("a search finds nothing only once all days were read", async () => {
  jest.spyOn(console, "warn").mockImplementation();
  const db = await openAppDatabase();
  await addEntry(db, { date: todayISO() });
  const { filters, apply } = useHistoryFilterStore.getState();
  jest.spyOn(db, "first").mockRejectedValueOnce(new Error("disk trouble"));
  await openScreens(db, { history: HistoryScreen }, ["/history"]);
  await screen.findByText("Rice");
  screen.getByText("Try again");
  jest.spyOn(db, "first").mockRejectedValueOnce(new Error("disk trouble"));
  act(() => apply({ ...filters, query: "soup" }));
  fireEvent.press(await screen.findByText("Try again"));
  await screen.findByText("No entries match your filters");
  fireEvent.press(screen.getByText("Adjust filters"));
  for (const filter of ["Tags", "Date"]) await screen.findByText(filter);
});
