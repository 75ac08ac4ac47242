import "@/i18n/i18n";
import { act, waitFor } from "@testing-library/react-native";
import { Stack } from "expo-router";
import { renderRouter } from "expo-router/testing-library";
import { useState } from "react";
import { generateEstimateWithProvider } from "@/ai/providers/generateEstimateWithProvider";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { withDatabase } from "@/db/testing/withDatabase";
import { setPickedPhoto } from "@/platform/camera/photos.memory";
import type { Database } from "@/platform/database/database.types";
import { LabelPhotoEstimate } from "./LabelPhotoEstimate";

jest.mock("@/ai/providers/generateEstimateWithProvider");
const ask = jest.mocked(generateEstimateWithProvider);

let db: Database;
let calls: string[];
let photographLabel: () => void;
let drawAgain: (drawing: number) => void;

/** Leaves `active` on at the end, as a host does for a moment. */
function Editor() {
  const [active, setActive] = useState(false);
  const [drawing, setDrawing] = useState(1);
  photographLabel = () => setActive(true);
  drawAgain = setDrawing;
  return (
    <LabelPhotoEstimate
      active={active}
      onEstimate={({ name, kcal }) => calls.push(`${drawing}: ${name} ${kcal}`)}
      onNoProvider={() => calls.push(`${drawing}: no provider`)}
      onEnd={() => calls.push(`${drawing}: end`)}
    />
  );
}

beforeEach(async () => {
  db = await openAppDatabase();
  calls = [];
  setPickedPhoto({ base64: "", mimeType: "image/jpeg", uri: "" });
  renderRouter({ _layout: () => <Stack />, index: Editor }, { wrapper: withDatabase(db) });
});

test("a label is read once, as one food, for the host as it is by then", async () => {
  // A plain key, since decrypting takes time that isn't the test's.
  await db.exec(`INSERT INTO ai_providers (id, type, label, api_key, created_at)
    VALUES ('p', 'openai', 'OpenAI', 'key', '2026-03-01T10:00:00.000Z')`);
  let reply = (_text: string) => {};
  ask.mockReturnValue(
    new Promise((resolve) => {
      reply = (text) => resolve({ text, prompt: "" });
    }),
  );
  act(photographLabel);
  await waitFor(() => expect(ask).toHaveBeenCalled());
  act(() => drawAgain(2));
  const food = { grams: 100, kcal: 42, protein: 0, fat: 0, carbs: 10 };
  reply(
    JSON.stringify({
      name: "Cola",
      ingredients: [
        { name: "A", ...food },
        { name: "B", ...food },
      ],
    }),
  );
  await waitFor(() => expect(calls).toEqual(["2: Cola 84", "2: end"]));
  act(() => drawAgain(3));
  await act(() => jest.advanceTimersByTimeAsync(1000));
  expect(calls).toHaveLength(2);
  expect(ask).toHaveBeenCalledTimes(1);
});

test("without a provider nothing is photographed", async () => {
  act(photographLabel);
  await waitFor(() => expect(calls).toEqual(["1: no provider", "1: end"]));
});
