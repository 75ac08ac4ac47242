import { act, fireEvent, screen } from "@testing-library/react-native";
import { router, Stack } from "expo-router";
import { renderRouter } from "expo-router/testing-library";
import { AccessibilityInfo } from "react-native";
import "@/i18n/i18n";
import { insertFoodLibraryRow } from "@/db/rows/insertRows";
import { getFoodLibrary } from "@/db/tables/foodLibrary";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { withDatabase } from "@/db/testing/withDatabase";
import type { Database } from "@/platform/database/database.types";
import { DropdownMenuHost } from "@/ui/overlays/DropdownMenuHost";
import { AddEntryModal } from "./AddEntryModal";

let db: Database;
beforeEach(async () => {
  db = await openAppDatabase();
});

async function openEditor(query: string) {
  const wrapper = withDatabase(db);
  renderRouter({
    _layout: () =>
      wrapper({
        children: (
          <DropdownMenuHost>
            <Stack />
          </DropdownMenuHost>
        ),
      }),
    "(tabs)/index": () => null,
    "add-entry": AddEntryModal,
  });
  await act(async () => router.push(`/add-entry?${query}`));
}

/** Also waits for what is saved, and then for the next step. */
async function press(name: string) {
  fireEvent.press(screen.getByRole("button", { name }));
  await act(() => jest.advanceTimersByTimeAsync(100));
  await act(() => jest.advanceTimersByTimeAsync(400));
}

test("the macros of a known food are shown, and can't be changed", async () => {
  await openEditor("locked=1&food=Oats&weight=50&kcal=370&fat=7");
  await press("Next");
  screen.getByText("Oats");
  expect(screen.getByLabelText("Fat").props.editable).toBe(false);
  await press("Next");
  screen.getByText("17%");
});

test("unless it holds more than it weighs, which a screen reader says once", async () => {
  const announce = jest.spyOn(AccessibilityInfo, "announceForAccessibility");
  await openEditor("locked=1&food=Oats&weight=50&kcal=370&fat=170");
  expect(screen.getByRole("button", { name: "Add Entry" })).toBeDisabled();
  await press("Next");
  announce.mockClear();
  // On the way to "17", the food is right for a moment.
  for (const grams of ["1", "17", "170", "1700", "17"]) {
    fireEvent.changeText(screen.getByLabelText("Fat"), grams);
  }
  expect(announce.mock.calls).toEqual([["85 g is more than the 50 g portion."]]);
  await press("Add Entry");
  expect(await db.first("SELECT fat_g FROM entries")).toEqual({ fat_g: 8.5 });
});

test("a wrong barcode of a library food leads to its field", async () => {
  await insertFoodLibraryRow(db, {
    id: "1",
    name: "Rice",
    source: "user",
    created_at: "",
    kcal_per_100: 350,
  });
  await openEditor("libraryId=1&food=Rice&weight=100&kcal=350");
  await press("Next");
  fireEvent.changeText(screen.getByLabelText("Barcode"), "4006381333932");
  await press("Next");
  await press("Update item");
  screen.getByText("Not a valid barcode (check the digits).");
  fireEvent.changeText(screen.getByLabelText("Barcode"), "4006381333931");
  await press("Update item");
  expect((await getFoodLibrary(db, "user")).map(({ barcode }) => barcode)).toContain(
    "4006381333931",
  );
});

test("an estimate is asked of an AI, or pasted as a code", async () => {
  await openEditor("food=Soup");
  await press("AI estimate");
  screen.getByRole("button", { name: "Add AI provider" });
  fireEvent.press(screen.getByText("Fenmora code"));
  screen.getByPlaceholderText("fenmora1:...");
});

test("a name shows its barcode on request, and gives way to a search for another food", async () => {
  await openEditor("food=Soup&barcode=4006381333931");
  await press("Food name");
  screen.getByText("Food name (4006381333931)");
  await press("Clear");
  expect(screen.getByPlaceholderText("e.g. Chicken breast")).toHaveDisplayValue("");
});
