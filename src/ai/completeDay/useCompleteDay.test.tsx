/*
 * Runs the hook against a real app database with just the AI call mocked, so day totals, targets
 * and the store work together as in the app. Each test opens a day with its own target and one
 * logged entry, then calls propose and looks at the hook's result or at the mocked call.
 */
import { act, renderHook, waitFor } from "@testing-library/react-native";
import type { AiProvider } from "@/db/tables/aiProviders";
import { upsertDailyTarget } from "@/db/tables/dailyTargets";
import { addEntry } from "@/db/testing/addEntry";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { withDatabase } from "@/db/testing/withDatabase";
import "@/i18n/i18n";
import { todayISO } from "@/values/dates";
import { type DietProposalResult, generateDietProposal } from "./generateDietProposal";
import { useCompleteDay } from "./useCompleteDay";
import { completeDayInitialState, useCompleteDayStore } from "./useCompleteDayStore";

jest.mock("./generateDietProposal");
const generate = jest.mocked(generateDietProposal);
const bread = { name: "Bread", grams: 50, kcal: 120, fat: 1, carbs: 25, protein: 4 };
const answer: DietProposalResult = {
  status: "ok",
  response: {
    days: [{ date: null, items: [{ ...bread, estimated: true, mealTagId: null }] }],
  },
};

const store = useCompleteDayStore.getState;
// The store lives at module level and would carry a proposal into the next test. setState merges,
// so the actions stay in place.
beforeEach(() => {
  generate.mockReset().mockResolvedValue(answer);
  useCompleteDayStore.setState(completeDayInitialState);
});

async function open({ targetKcal = 2000, isReadable = true } = {}) {
  const db = await openAppDatabase();
  const macros = { protein_g: 0, fat_g: 0, carbs_g: 0 };
  await upsertDailyTarget(db, todayISO(), { kcal_target: targetKcal, ...macros });
  await addEntry(db, { date: todayISO(), kcal: 500.5 });
  // With its table renamed, reading the entries fails, which gives the hook a day with an error.
  if (!isReadable) await db.exec("ALTER TABLE entries RENAME TO lost");
  const { result } = renderHook(useCompleteDay, { wrapper: withDatabase(db) });
  // Before the day has loaded, propose would not see the target yet.
  await waitFor(() => expect(result.current.dayLoading).toBe(false));
  return result;
}
const propose = (day: Awaited<ReturnType<typeof open>>) =>
  act(() => day.current.propose("", true, {} as AiProvider));

test("a proposal is made for what is left of today", async () => {
  const day = await open();
  await propose(day);
  // The 500.5 kcal eaten are rounded to 501, and 2000 - 501 leaves 1499.
  expect(generate.mock.calls[0]?.[1].days[0]?.remaining.kcal).toBe(1499);
  expect(day.current.items.map(({ item }) => item.name)).toEqual(["Bread"]);
});

test("nothing is asked about a day that can't be read, or is full", async () => {
  jest.spyOn(console, "warn").mockImplementation();
  const unread = await open({ isReadable: false });
  await propose(unread);
  expect(unread.current.alertMsg).toBe("Couldn't get a proposal. Please try again.");
  const full = await open({ targetKcal: 500 });
  await propose(full);
  expect(full.current).toMatchObject({ overTarget: true, alertMsg: null });
  expect(generate).not.toHaveBeenCalled();
});

test("an answer for a day that has changed meanwhile is dropped in silence", async () => {
  const day = await open();
  store().syncSignature("before");
  // The signature changes while the request is under way, so it no longer equals the one that
  // propose noted at its start.
  generate.mockImplementationOnce(async () => {
    store().syncSignature("after");
    return answer;
  });
  await propose(day);
  expect(day.current).toMatchObject({ hasResult: false, alertMsg: null });
});
