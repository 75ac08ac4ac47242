import { render, screen } from "@testing-library/react-native";
import { getFoodHistory } from "@/db/tables/entries";
import { addEntry } from "@/db/testing/addEntry";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { withDatabase } from "@/db/testing/withDatabase";
import "@/i18n/i18n";
import type { EntryRow } from "@/records/rows.types";
import { HistoryRow } from "./HistoryRow";

test.each<[EntryRow["source"], string[]]>([
  ["manual", ["Delete", "Add to simulation", "Edit"]],
  // Nobody has logged it.
  ["auto_buffer", ["Delete", "Add to simulation"]],
])("what can be done with an entry from %s", async (source, expected) => {
  const db = await openAppDatabase();
  await addEntry(db, { source });
  const [entry] = await getFoodHistory(db);
  if (!entry) throw new Error("The entry is missing");
  render(<HistoryRow entry={entry} tag={undefined} readOnly={false} />, {
    wrapper: withDatabase(db),
  });
  const offered: { label: string }[] = screen.getByRole("button", { name: /^Rice/ }).props
    .accessibilityActions;
  expect(offered.map(({ label }) => label)).toEqual(expected);
});
