/*
 * Checks when the store keeps a proposal and when it lets go of it, using signatures built by the
 * real daySignature functions. Each test starts with a proposal already stored but no date or
 * signature known.
 */
import type { DayEntry } from "@/db/tables/entries";
import { daySignature, dayTargetsSignature } from "./daySignature";
import {
  completeDayInitialState,
  type DietProposal,
  useCompleteDayStore,
} from "./useCompleteDayStore";

const entry = { id: "a", entry_type: "food", kcal: 100, quantity: 50 } as DayEntry;
const run = { ...entry, id: "b", entry_type: "activity" } as DayEntry;
/**
 * The kcal target goes in rounded, as 2000, which is the text that the "another target" case
 * replaces.
 */
const targets = dayTargetsSignature(1999.6, { fat: 70, carbs: null, protein: 120 });
const signature = daySignature([entry, run], targets);
const proposal = { items: [] } as unknown as DietProposal;
const store = useCompleteDayStore.getState;

beforeEach(() => useCompleteDayStore.setState({ ...completeDayInitialState, proposal }));

test.each<[string, string, boolean]>([
  ["another order", daySignature([run, entry], targets), true],
  ["another name", daySignature([{ ...entry, food_name: "Rice" }, run], targets), true],
  ["another weight", daySignature([{ ...entry, quantity: 60 }, run], targets), false],
  ["one entry less", daySignature([entry], targets), false],
  ["another target", daySignature([entry, run], targets.replace("2000", "1900")), false],
])("%s of a day keeps or drops its proposal", (_, changed, isKept) => {
  // The first signature is merely recorded, as there is nothing to compare it with; the second one
  // can drop the proposal.
  store().syncSignature(signature);
  expect(store().proposal).toBe(proposal);
  store().syncSignature(changed);
  expect(store().proposal !== null).toBe(isKept);
});

test("a new day leaves only the provider", () => {
  // Going from no date to the first one is not a new day, so the proposal survives.
  store().syncDate("2026-03-05");
  expect(store().proposal).toBe(proposal);
  store().setHint("no nuts");
  store().setAllowExternal(true);
  store().setProviderId("p1");
  store().syncDate("2026-03-05");
  expect(store().hint).toBe("no nuts");
  store().syncDate("2026-03-06");
  expect(store()).toMatchObject({
    ...completeDayInitialState,
    date: "2026-03-06",
    providerId: "p1",
  });
});
