import {
  findStoredAnalysis,
  findStoredNote,
  stripMarker,
  stripNoteMarker,
  withMarker,
  withNoteMarker,
} from "./chatMarkers";

const messages = [
  withNoteMarker("First"),
  withMarker(" Old "),
  "\n [Fenmora week analysis] Week",
  "  [Fenmora note]\nSecond",
  "[fenmora note] Small letters",
  "Look: [Fenmora analysis]",
].map((content, index) => ({ id: String(index), content, created: null }));

test("the last marked message counts", () => {
  expect(findStoredAnalysis(messages)?.id).toBe("2");
  expect(findStoredNote(messages)?.id).toBe("3");
  expect(findStoredNote(messages.slice(4))).toBeNull();
});

test("what is written with a marker is read without it", () => {
  expect(withNoteMarker("  Felt good\n")).toBe("[Fenmora note]\n\nFelt good");
  expect(messages.slice(0, 4).map(({ content }) => stripMarker(stripNoteMarker(content)))).toEqual([
    "First",
    "Old",
    "Week",
    "Second",
  ]);
  expect(stripNoteMarker(" Mine [Fenmora note]")).toBe(" Mine [Fenmora note]");
});
