import * as api from "@/training/intervals/api/activityMessages";
import { saveSessionNote } from "./saveSessionNote";

jest.mock("@/training/intervals/api/activityMessages");
const platform = jest.mocked(api);

let messages: api.ActivityMessage[];
const post = (content: string) =>
  messages.push({ id: `m${Math.random()}`, content, created: null });
const chat = () => messages.map(({ content }) => content);

beforeEach(() => {
  messages = [];
  post("Nice!");
  post("[Fenmora note]\n\nOld");
  post("[Fenmora note] Older");
  post("[Fenmora analysis]\n\nFast");
  platform.getActivityMessages.mockImplementation(async () => messages);
  platform.postActivityMessage.mockImplementation(async (_key, _activity, text) => void post(text));
  platform.getActivityChatId.mockResolvedValue("chat");
  platform.deleteChatMessage.mockImplementation(async (_key, _chat, deletedId) => {
    messages = messages.filter(({ id }) => id !== deletedId);
  });
});

const OTHERS = ["Nice!", "[Fenmora analysis]\n\nFast"];
const save = (text: string) => saveSessionNote("key", "i7", text);

test("a new note takes the place of all older ones", async () => {
  await expect(save("  Heavy legs \n")).resolves.toBe("Heavy legs");
  expect(chat()).toEqual([...OTHERS, "[Fenmora note]\n\nHeavy legs"]);
  await expect(save(" ")).resolves.toBeNull();
  expect(chat()).toEqual(OTHERS);
});

test("what the platform refuses to delete stays under a new note, but is no success without one", async () => {
  platform.getActivityChatId.mockRejectedValueOnce(new Error("Busy"));
  await expect(save("New")).resolves.toBe("New");
  expect(chat()).toHaveLength(5);

  platform.deleteChatMessage.mockRejectedValueOnce(new Error("Forbidden"));
  await expect(save("")).rejects.toThrow("note could not be removed");
  // The others were deleted all the same.
  expect(chat()).toHaveLength(3);
});

test("nothing is deleted when the new note can't be posted", async () => {
  platform.postActivityMessage.mockRejectedValueOnce(new Error("Offline"));
  await expect(save("New")).rejects.toThrow("Offline");
  expect(chat()).toHaveLength(4);
});
