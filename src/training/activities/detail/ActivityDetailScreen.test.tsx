import { act, screen } from "@testing-library/react-native";
import "@/i18n/i18n";
import { addEntry } from "@/db/testing/addEntry";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { openScreens } from "@/shell/testing/openScreens";
import { ActivityDetailScreen } from "./ActivityDetailScreen";

test("what was measured during an activity is there without its platform, too", async () => {
  const db = await openAppDatabase();
  const activity_json = JSON.stringify({ movingTimeS: 1865 });
  await addEntry(db, { id: "run", entry_type: "activity", kcal: 612, activity_json });
  const screens = { "activity-detail": ActivityDetailScreen };
  await openScreens(db, screens, ["/activity-detail?id=run"]);
  await act(() => jest.advanceTimersByTimeAsync(50));
  for (const text of ["612 kcal", "31:05"]) screen.getByText(text);
});
