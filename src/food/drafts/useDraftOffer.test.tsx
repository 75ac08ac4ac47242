import { act, renderHook } from "@testing-library/react-native";
import { useState } from "react";
import { getDraftForTarget, listDrafts, upsertDraft } from "@/db/tables/drafts";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { withDatabase } from "@/db/testing/withDatabase";
import { setAppState } from "@/platform/appState.memory";
import type { Database } from "@/platform/database/database.types";
import { useToastStore } from "@/ui/overlays/ToastHost";
import { useDraftOffer } from "./useDraftOffer";

const SAVED = "Soup";

let db: Database;
beforeEach(async () => {
  db = await openAppDatabase();
  useToastStore.setState({ current: null });
  jest.useFakeTimers();
});

/** A form with one field, which edits "Soup". */
function useForm(targetId: string | null, opensWith: string) {
  const [name, setName] = useState(opensWith);
  const offer = useDraftOffer({
    kind: "dish",
    targetId,
    lookupTargetId: targetId,
    getPayload: () => name,
    isDirty: name !== SAVED,
    enabled: true,
    parse: ({ payload }) => JSON.parse(payload) as string,
    apply: setName,
  });
  return { name, setName, offer };
}

async function openForm(targetId: string | null = null, opensWith = SAVED) {
  const { result, unmount } = renderHook(() => useForm(targetId, opensWith), {
    wrapper: withDatabase(db),
  });
  await act(async () => {});
  return {
    form: () => result.current,
    type: (name: string) => act(async () => result.current.setName(name)),
    rest: (ms = 500) => act(async () => jest.advanceTimersByTime(ms)),
    close: () => act(async () => unmount()),
  };
}

const kept = async () => (await listDrafts(db, "dish")).map(({ payload }) => JSON.parse(payload));
const toast = () => useToastStore.getState().current?.message;
const keepDraft = (id: string, name: string) =>
  upsertDraft(db, { id, kind: "dish", targetId: "soup", payload: JSON.stringify(name) });

test("what was typed is kept after a pause, in the background and on closing, in one draft", async () => {
  const { type, rest, close } = await openForm();
  await type("Ste");
  await rest(499);
  expect(await kept()).toEqual([]);
  await rest(1);
  expect(await kept()).toEqual(["Ste"]);

  await type("Stew");
  await act(async () => setAppState("background"));
  expect(await kept()).toEqual(["Stew"]);
  setAppState("active");
  expect(toast()).toBeUndefined();

  await type("Stew 2");
  await close();
  expect(await kept()).toEqual(["Stew 2"]);
  expect(toast()).toBe("Saved as draft");
});

test("a form that is as it was has no draft; its next edit begins another one", async () => {
  const { form, type, rest, close } = await openForm("soup");
  await type("Stew");
  await rest();
  const first = await getDraftForTarget(db, "dish", "soup");
  await type(SAVED);
  expect(await kept()).toEqual([]);
  expect(form().offer.hasDraft).toBe(false);
  await type("Broth");
  await rest();
  expect((await getDraftForTarget(db, "dish", "soup"))?.id).not.toBe(first?.id);
  await type(SAVED);
  await close();
  expect(toast()).toBeUndefined();
});

test("the latest draft is offered; restoring it is no edit", async () => {
  await keepDraft("old", "Broth");
  jest.advanceTimersByTime(1000);
  await keepDraft("new", "Stew");
  const before = await listDrafts(db, "dish");
  const { form, rest, close } = await openForm("soup");
  expect(form().offer).toMatchObject({ pendingPayload: "Stew", hasDraft: true });

  jest.advanceTimersByTime(1000);
  act(() => form().offer.restoreDraft());
  expect(form()).toMatchObject({ name: "Stew", offer: { pendingDraft: null, hasDraft: true } });
  await rest();
  await close();
  expect(await listDrafts(db, "dish")).toEqual(before);
  expect(toast()).toBeUndefined();
});

test("an edit takes the place of the offered draft", async () => {
  await keepDraft("old", "Stew");
  const { form, type, rest, close } = await openForm("soup");
  await type("Broth");
  await rest();
  expect(form().offer.pendingDraft).toBeNull();
  await close();
  expect(await listDrafts(db, "dish")).toMatchObject([{ id: "old", payload: '"Broth"' }]);
  expect(toast()).toBe("Edits saved as draft");
});

test("what a form opens with doesn't take the place of the offered draft unseen", async () => {
  await keepDraft("old", "Stew");
  const { form, rest, close } = await openForm("soup", "Soup with an egg");
  await rest();
  expect(form().offer.pendingPayload).toBe("Stew");
  await close();
  expect(await kept()).toEqual(["Stew"]);

  const reopened = await openForm("soup", "Soup with an egg");
  await act(() => reopened.form().offer.discardDraft());
  expect(await kept()).toEqual([]);
  await reopened.close();
  expect(await kept()).toEqual(["Soup with an egg"]);
});

test("a late write doesn't bring back the draft of a saved form", async () => {
  const { form, type, close } = await openForm();
  await type("Stew");
  let finishOther = () => {};
  const gate = new Promise<void>((resolve) => {
    finishOther = resolve;
  });
  const other = db.transaction(() => gate);
  act(() => setAppState("background"));
  setAppState("active");
  const cleared = form().offer.clearDraftOnSave();
  finishOther();
  await act(() => Promise.all([other, cleared]));
  await type("Stew 2");
  await close();
  expect(await kept()).toEqual([]);
  expect(toast()).toBeUndefined();
});

test("a draft that couldn't be written isn't called saved, and is tried again", async () => {
  jest.spyOn(console, "warn").mockImplementation();
  const { type, rest, close } = await openForm();
  await type("Stew");
  await db.exec("ALTER TABLE drafts RENAME TO hidden");
  await rest();
  await db.exec("ALTER TABLE hidden RENAME TO drafts");
  await act(async () => setAppState("background"));
  setAppState("active");
  expect(await kept()).toEqual(["Stew"]);

  await db.exec("ALTER TABLE drafts RENAME TO hidden");
  await type("Stew 2");
  await close();
  expect(toast()).toBeUndefined();
});

test("discarding what is offered keeps the form open, discarding its own draft leaves it", async () => {
  await keepDraft("old", "Stew");
  const { form, type, rest, close } = await openForm("soup");
  const leave = jest.fn();
  await act(() => form().offer.discardDraftFlow(leave));
  expect(leave).not.toHaveBeenCalled();
  expect(form().offer.hasDraft).toBe(false);
  expect(toast()).toBe("Draft discarded");

  await type("Broth");
  await rest();
  expect(await kept()).toEqual(["Broth"]);
  await act(() => form().offer.discardDraftFlow(leave));
  expect(leave).toHaveBeenCalledTimes(1);
  await close();
  expect(await kept()).toEqual([]);
  expect(toast()).toBe("Draft discarded");
});
