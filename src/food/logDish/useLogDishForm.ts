import { useState } from "react";
import { useKeyedRead } from "@/db/live/useKeyedRead";
import type { DishIngredient, DishWithIngredients } from "@/db/tables/dishes";
import { getDraftById } from "@/db/tables/drafts";
import { type LogDishDraftPayload, parseLogDishDraftPayload } from "@/food/drafts/draftPayloads";
import type { DraftPreview } from "@/food/drafts/draftPreview";
import { useDraftOffer } from "@/food/drafts/useDraftOffer";
import { loggingDate } from "@/food/editors/loggingDate";
import type { FormDraftRow } from "@/records/rows.types";
import { useHeld } from "@/ui/useHeld";
import { todayISO } from "@/values/dates";

interface LogDishFormOptions {
  /** The day from the link. */
  date: string | undefined;
  /** Only what is logged anew is kept as a draft. */
  keepsDraft: boolean;
}

/**
 * What the user changes about a dish while logging it. The rest follows the dish, which stays with what
 * was typed when another phone deletes it.
 */
export function useLogDishForm(
  storedDish: DishWithIngredients | null,
  { date: linkedDate, keepsDraft }: LogDishFormOptions,
) {
  const [startDate] = useState(() => loggingDate(linkedDate, todayISO()));
  const [date, setDate] = useState(startDate);
  const [edits, setEdits] = useState<Edits>(UNTOUCHED);
  const dish = useHeld(storedDish, storedDish === null && edits !== UNTOUCHED);
  const ingredients = dish?.ingredients ?? [];
  const weights = weightTexts(ingredients, edits);
  const keyOf = (ingredient: DishIngredient) => keyIn(ingredients, ingredient);
  const excludedIds = ingredients
    .filter((row) => edits.excluded.includes(keyOf(row)))
    .map(({ id }) => id);

  const payload = { logDate: date === startDate ? "" : date, weights, excludedIds };
  const untouched = { logDate: "", weights: weightTexts(ingredients), excludedIds: [] };
  const offer = useDraftOffer({
    kind: "log-dish",
    targetId: dish?.id ?? null,
    lookupTargetId: keepsDraft ? dish?.id : null,
    getPayload: () => payload,
    isDirty: JSON.stringify(payload) !== JSON.stringify(untouched),
    enabled: dish !== null && keepsDraft,
    parse: (draft) => parseDraft(draft, startDate),
    apply: (draft) => {
      if (draft.logDate) setDate(draft.logDate);
      setEdits(editsOf(draft, ingredients, weights));
    },
  });
  // The dish's editor discards the draft when it changes the ingredients.
  const offered = useKeyedRead(offer.pendingDraft?.id ?? null, getDraftById).value;
  const saved = {
    logDate: startDate,
    ingredients: ingredients.map(({ id, food_name, weight }) => ({
      id,
      name: food_name,
      weight: String(weight),
    })),
  };
  const draftPreview: DraftPreview | null = offer.hasDraft
    ? { kind: "log-dish", saved, draft: offer.pendingPayload ?? payload }
    : null;

  return {
    dish,
    date,
    setDate,
    /** As typed, by the ids of the ingredients. */
    weights,
    setWeight: (ingredient: DishIngredient, text: string) =>
      setEdits((current) => withWeight(current, keyOf(ingredient), ingredient, text)),
    excludedIds: new Set(excludedIds),
    toggleExcluded: (ingredient: DishIngredient) =>
      setEdits((current) => withToggled(current, keyOf(ingredient))),
    draftPreview,
    isDraftOffered: Boolean(offered),
    /** Whether there is a draft, and no question about an older one. */
    hasOwnDraft: offer.hasDraft && offer.pendingDraft === null,
    restoreDraft: offer.restoreDraft,
    discardDraft: offer.discardDraft,
    discardDraftFlow: offer.discardDraftFlow,
    clearDraftOnSave: offer.clearDraftOnSave,
  };
}

/** By the keys of ingredients. */
interface Edits {
  /** Undefined for the weight that the dish has. */
  weights: Readonly<Record<string, string | undefined>>;
  excluded: readonly string[];
}

const UNTOUCHED: Edits = { weights: {}, excluded: [] };

/**
 * The name, and which of several with that name it is. The id only says which place an ingredient has in
 * its dish, and an edited dish may have another one there.
 */
function keyIn(ingredients: readonly DishIngredient[], { id, food_name }: DishIngredient): string {
  const namesakes = ingredients.filter((other) => other.food_name === food_name);
  return `${food_name} ${namesakes.findIndex((other) => other.id === id)}`;
}

function weightTexts(
  ingredients: readonly DishIngredient[],
  edits?: Edits,
): LogDishDraftPayload["weights"] {
  return Object.fromEntries(
    ingredients.map((row) => [
      row.id,
      edits?.weights[keyIn(ingredients, row)] ?? String(row.weight),
    ]),
  );
}

function withWeight(edits: Edits, key: string, { weight }: DishIngredient, text: string): Edits {
  const changed = text === String(weight) ? undefined : text;
  return { ...edits, weights: { ...edits.weights, [key]: changed } };
}

function withToggled(edits: Edits, key: string): Edits {
  const excluded = edits.excluded.includes(key)
    ? edits.excluded.filter((other) => other !== key)
    : [...edits.excluded, key];
  return { ...edits, excluded };
}

/** The draft's weights over those that are in the form. */
function editsOf(
  draft: LogDishDraftPayload,
  ingredients: readonly DishIngredient[],
  weights: LogDishDraftPayload["weights"],
): Edits {
  const keyOf = (row: DishIngredient) => keyIn(ingredients, row);
  const edits: Edits = {
    weights: {},
    excluded: ingredients.filter(({ id }) => draft.excludedIds.includes(id)).map(keyOf),
  };
  return ingredients.reduce(
    (sum, row) => withWeight(sum, keyOf(row), row, draft.weights[row.id] ?? weights[row.id] ?? ""),
    edits,
  );
}

/** A draft may be older than what the archive leaves alone. */
function parseDraft({ payload }: FormDraftRow, startDate: string): LogDishDraftPayload | null {
  const draft = parseLogDishDraftPayload(payload);
  if (!draft?.logDate) return draft;
  const logDate = loggingDate(draft.logDate, todayISO());
  return { ...draft, logDate: logDate === startDate ? "" : logDate };
}
