import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { getNote, upsertNote } from "@/db/tables/note";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { withDatabase } from "@/db/testing/withDatabase";
import "@/i18n/i18n";
import type { Database } from "@/platform/database/database.types";
import { useToastStore } from "@/ui/overlays/ToastHost";
import { NoteSheet } from "./NoteSheet";
import { useNoteSheetStore } from "./useNoteSheetStore";

let db: Database;
beforeEach(async () => {
  jest.useFakeTimers({ doNotFake: ["setImmediate"] });
  useNoteSheetStore.setState({ visible: false });
  db = await openAppDatabase();
  await upsertNote(db, "Buy oats");
  render(<NoteSheet />, { wrapper: withDatabase(db) });
});
afterEach(() => jest.useRealTimers());

const settle = () => act(() => new Promise(setImmediate));
const field = () => screen.getByLabelText("Type your note here");
const savedBody = async () => (await getNote(db))?.body;

async function open() {
  act(() => useNoteSheetStore.getState().open());
  await settle();
}

async function press(name: string) {
  fireEvent.press(screen.getByRole("button", { name }));
  await settle();
}

test("a note that could not be read is not overwritten", async () => {
  jest.spyOn(console, "warn").mockImplementation();
  await db.exec("ALTER TABLE note RENAME TO away");
  await open();
  await press("Save");
  await db.exec("ALTER TABLE away RENAME TO note");
  expect(await savedBody()).toBe("Buy oats");

  await press("Try again");
  expect(field().props.value).toBe("Buy oats");
  fireEvent.changeText(field(), "");
  await press("Save");
  expect(await getNote(db)).toMatchObject({ body: null });
  expect(useNoteSheetStore.getState().visible).toBe(false);
});

test("a failed save keeps what was typed; leaving the sheet drops it", async () => {
  jest.spyOn(console, "warn").mockImplementation();
  await open();
  fireEvent.changeText(field(), " Buy rice ");
  await db.exec("CREATE TRIGGER full BEFORE UPDATE ON note BEGIN SELECT RAISE(ABORT, 'full'); END");
  await press("Save");
  expect(useToastStore.getState().current?.message).toBe("Couldn't save. Please try again.");
  expect(field().props.value).toBe(" Buy rice ");

  await press("Cancel");
  await db.exec("DROP TRIGGER full");
  await open();
  expect(field().props.value).toBe("Buy oats");
  fireEvent.changeText(field(), " Buy rice ");
  await press("Save");
  expect(await savedBody()).toBe(" Buy rice ");
});

test("a save that ends late doesn't close the sheet that was opened meanwhile", async () => {
  await open();
  fireEvent.press(screen.getByRole("button", { name: "Save" }));
  act(() => useNoteSheetStore.getState().close());
  await open();
  expect(useNoteSheetStore.getState().visible).toBe(true);
});
