import "@/i18n/i18n";
import { act, fireEvent, screen } from "@testing-library/react-native";
import { DeviceEventEmitter } from "react-native";
import { generateEstimateWithProvider } from "@/ai/providers/generateEstimateWithProvider";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { seedMealTags } from "@/db/upgrade/seedMealTags";
import { openScreens } from "@/shell/testing/openScreens";
import { AiEstimateScreen } from "./AiEstimateScreen";

jest.mock("@/ai/providers/generateEstimateWithProvider");

test("the phone's back action leads from an estimate to its description, and then away", async () => {
  const apple = { name: "Apple", grams: 150, kcal: 80, protein: 0, fat: 0, carbs: 20 };
  const text = JSON.stringify({ name: "Apple", ingredients: [apple] });
  jest.mocked(generateEstimateWithProvider).mockResolvedValue({ text, prompt: "" });
  const db = await openAppDatabase();
  await seedMealTags(db);
  // A plain key, since decrypting takes time that isn't the test's.
  await db.exec(`INSERT INTO ai_providers (id, type, label, api_key, created_at)
    VALUES ('p', 'openai', 'OpenAI', 'key', '2026-03-01T10:00:00.000Z')`);
  const app = await openScreens(db, { "ai-estimate": AiEstimateScreen }, ["/ai-estimate"]);
  const settle = () => act(() => jest.advanceTimersByTimeAsync(1000));
  const goBack = async () => {
    act(() => DeviceEventEmitter.emit("hardwareBackPress"));
    await settle();
  };
  await settle();

  const description = () => screen.getByLabelText("What did you eat?");
  fireEvent.changeText(description(), "An apple");
  fireEvent.press(screen.getByRole("button", { name: "Generate" }));
  await settle();
  screen.getByRole("button", { name: "Log entry" });
  screen.getByText("Lunch");
  await goBack();
  expect(description()).toHaveDisplayValue("An apple");
  await goBack();
  expect(app.getPathname()).toBe("/");
});
