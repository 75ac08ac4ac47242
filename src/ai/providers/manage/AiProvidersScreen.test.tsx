import "@/i18n/i18n";
import { act, fireEvent, render, screen, waitFor } from "@testing-library/react-native";
import { insertAiProvider, listAiProviders } from "@/db/tables/aiProviders";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { withDatabase } from "@/db/testing/withDatabase";
import type { Database } from "@/platform/database/database.types";
import { swipeRow } from "@/ui/testing/swipeRow";
import { AiProviderError } from "../AiProviderError";
import { verifyProviderApiKey } from "../verifyProviderApiKey";
import { AiProvidersScreen } from "./AiProvidersScreen";

jest.mock("../verifyProviderApiKey");

let db: Database;
beforeEach(async () => {
  jest.mocked(verifyProviderApiKey).mockReset().mockResolvedValue();
  db = await openAppDatabase();
});

const open = async () => {
  render(<AiProvidersScreen />, { wrapper: withDatabase(db) });
  await act(async () => {});
};
const press = async (name: string) => {
  const button = await screen.findByText(name);
  await act(async () => fireEvent.press(button));
};
const keyField = () => screen.getByPlaceholderText("Your API key");
const typeKey = (key: string) => fireEvent.changeText(keyField(), key);
const refuse = () =>
  jest
    .mocked(verifyProviderApiKey)
    .mockRejectedValue(new AiProviderError("unauthorized", "No to bad-key"));

test("a refused key isn't stored, and is still there for another try", async () => {
  refuse();
  await open();
  await press("New provider");
  typeKey("bad-key");
  await press("Verify & Add");
  await screen.findByText("No to [redacted]");
  expect(await listAiProviders(db)).toEqual([]);

  jest.mocked(verifyProviderApiKey).mockResolvedValue();
  await press("Got it");
  await press("New provider");
  expect(keyField().props.value).toBe("bad-key");
  typeKey(" good-key ");
  await act(async () => {
    fireEvent.press(screen.getByText("Verify & Add"));
    fireEvent.press(screen.getByText("Verify & Add"));
  });
  await screen.findByText("Provider added");
  expect(await listAiProviders(db)).toMatchObject([
    { type: "gemini", label: "Gemini", api_key: "good-key", base_url: null, is_default: true },
  ]);
});

test("an official provider keeps its own address when its key is changed", async () => {
  const provider = { id: "1", type: "openai", label: "OpenAI", api_key: "old", base_url: null };
  await insertAiProvider(db, provider as Parameters<typeof insertAiProvider>[1]);
  refuse();
  await open();
  await screen.findByText("OpenAI");
  await swipeRow(-200);
  typeKey("bad-key");
  await press("Save");
  await press("Got it");
  expect(keyField().props.value).toBe("bad-key");
  expect(await listAiProviders(db)).toMatchObject([provider]);

  jest.mocked(verifyProviderApiKey).mockResolvedValue();
  typeKey("new-key");
  await press("Save");
  await waitFor(async () =>
    expect(await listAiProviders(db)).toMatchObject([{ ...provider, api_key: "new-key" }]),
  );
});

test("no key is sent to an address that the phone can't reach", async () => {
  await open();
  await press("New provider");
  await press("Custom");
  typeKey("key");
  fireEvent.changeText(screen.getByLabelText("Base URL"), "http://192.168.0.2:11434/v1");
  await press("Verify & Add");
  await screen.findByText("The base URL has to start with https://");
  expect(verifyProviderApiKey).not.toHaveBeenCalled();
});

test("a failed read doesn't look like an empty list", async () => {
  jest.spyOn(console, "warn").mockImplementation();
  await db.exec("ALTER TABLE ai_providers RENAME TO hidden");
  await open();
  expect(screen.queryByText("No AI providers yet")).toBeNull();
  await db.exec("ALTER TABLE hidden RENAME TO ai_providers");
  await press("Try again");
  await screen.findByText("No AI providers yet");
});
