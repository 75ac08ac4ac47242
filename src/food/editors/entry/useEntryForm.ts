import type { ParseKeys } from "i18next";
import { useEffect, useState } from "react";
import { useDatabase } from "@/db/live/DatabaseProvider";
import { getDraftById } from "@/db/tables/drafts";
import { type EntryDraftPayload, parseEntryDraftPayload } from "@/food/drafts/draftPayloads";
import type { DraftPreview } from "@/food/drafts/draftPreview";
import { useDraftOffer } from "@/food/drafts/useDraftOffer";
import { foodSetters } from "@/food/editors/foodEdits";
import { loggingDate } from "@/food/editors/loggingDate";
import {
  computeCalculated,
  computePer100Equivalent,
  computePer100gKcal,
  parsePieceCount,
} from "@/food/portion/entryTotals";
import type { MappedFood, ReviewedFood } from "@/food/scanner/mappedFood";
import type { ScanResult } from "@/food/scanner/scanResults";
import { useScanResults } from "@/food/scanner/useScanResults";
import { logFailure } from "@/platform/logFailure";
import type { AiEstimate } from "@/records/estimate.types";
import { foodNameKey } from "@/records/foodNameKey";
import type { FormDraftRow } from "@/records/rows.types";
import { useStableCallback } from "@/ui/useStableCallback";
import { todayISO } from "@/values/dates";
import {
  type AddEntryRouteParams,
  changedValues,
  type EntryValues,
  hasSameSource,
  isEdited,
  openEntryValues,
  toDraftPayload,
  withCommittedBarcode,
  withCustomName,
  withDraft,
  withEstimate,
  withFood,
  withoutBarcode,
  withRefreshedFood,
  withReviewedFood,
  withSnapshot,
  withSuggestion,
} from "./entryValues";

/** For `t(key, params)`. */
export interface BarcodeError {
  key: ParseKeys;
  params?: { name: string };
}

/** What the food editor holds, and every way in which a food arrives in it. It saves only drafts. */
export function useEntryForm(params: AddEntryRouteParams) {
  const { id, simId, libraryId } = params;
  const [opened] = useState(() => openEntryValues(params, todayISO()));
  const [values, setValues] = useState(opened);
  const [snapshot, setSnapshot] = useState<EntryValues | null>(null);
  const [offReviewFood, setOffReviewFood] = useState<MappedFood | null>(null);
  const [barcodeError, setBarcodeError] = useState<BarcodeError | null>(null);
  const [labelRequest, setLabelRequest] = useState(false);

  /** Several changes at once follow one another. */
  const changes =
    <Args extends unknown[]>(change: (current: EntryValues, ...args: Args) => EntryValues) =>
    (...args: Args) =>
      setValues((current) => change(current, ...args));
  const set = changes((current, next: Partial<EntryValues>) => ({ ...current, ...next }));
  const changeBarcode = (barcode: string) => {
    set({ barcode });
    setBarcodeError(null);
  };

  useScanResults((result: ScanResult) => {
    if (result.type === "found") setOffReviewFood(result.mapped);
    else if (result.type === "code") changeBarcode(result.barcode);
    else if (!libraryId) {
      set({ pendingBarcode: result.barcode });
      if (result.type === "label") setLabelRequest(true);
    }
  });

  const drafts = useEntryDraft(params, opened, values, changes(withDraft));
  const { food, macroMode, overwrite } = values;
  const calculated = computeCalculated(values);
  const per100Equivalent = computePer100Equivalent(macroMode, calculated);
  const isEdit = Boolean(id || simId || libraryId);

  return {
    ...values,
    ...foodSetters(setValues),
    ...drafts,
    pieceCount: parsePieceCount(values.pieces),
    /** What all pieces contain; null without a weight. */
    calculated,
    per100Equivalent,
    per100gKcal: computePer100gKcal(macroMode, values.kcalPer100, per100Equivalent),
    /** Of an entry, a basket item or a library food. */
    isEdit,
    isLocked: params.locked === "1" && !isEdit,
    /** The library food that is edited. */
    libraryId,
    /** The library food that the user has chosen to overwrite. */
    overwriteId: overwrite?.nameKey === foodNameKey(food) ? overwrite.id : null,
    /** What the user has changed since the form was opened; `values` are those of 100 g. */
    changed: {
      date: values.entryDate !== opened.entryDate,
      name: food.trim() !== opened.food.trim(),
      amounts:
        values.weight !== opened.weight ||
        values.pieces !== opened.pieces ||
        !hasSameSource(values, opened),
      values: changedValues(values, opened),
    },

    setEntryDate: (date: string) => set({ entryDate: loggingDate(date, todayISO()) }),
    setTagId: (tagId: string | null) => set({ tagId, isTagChosen: true }),
    /** What came with a suggestion goes. */
    setFood: changes(withFood),
    renameFood: (name: string) => set({ food: name, overwrite: null }),

    applySuggestion: changes(withSuggestion),
    applyCustomName: changes(withCustomName),
    applyOffReview: (reviewed: ReviewedFood) => {
      changes(withReviewedFood)(reviewed);
      setOffReviewFood(null);
    },
    applyOffRefresh: changes(withRefreshedFood),
    applyEstimate: (estimate: AiEstimate) =>
      changes(withEstimate)(estimate, { keepsPendingBarcode: labelRequest }),
    /** The scanned product that the user has yet to confirm. */
    offReviewFood,
    setOffReviewFood,

    initialBarcode: opened.barcode,
    barcodeError,
    setBarcodeError,
    changeBarcode,
    commitBarcode: changes(withCommittedBarcode),
    dropBarcode: changes(withoutBarcode),
    /** The scanner asks for a photo of the label. */
    labelRequest,
    endLabelRequest: () => setLabelRequest(false),

    hasWizardSnapshot: snapshot !== null,
    snapshotWizardValues: () => setSnapshot(values),
    restoreWizardValues: () => {
      if (!snapshot) return;
      changes(withSnapshot)(snapshot);
      setBarcodeError(null);
    },
  };
}

export type EntryForm = ReturnType<typeof useEntryForm>;

/** A new entry goes on with the draft it was opened with; an edited one is offered its last one. */
function useEntryDraft(
  { id, simId, libraryId, draftId }: AddEntryRouteParams,
  opened: EntryValues,
  values: EntryValues,
  apply: (draft: EntryDraftPayload) => void,
) {
  const db = useDatabase();
  // An edited entry has a draft of its own.
  const openedDraftId = id ? undefined : draftId;
  const [isLoaded, setIsLoaded] = useState(!openedDraftId);
  const { pendingPayload, setDraft, ...offer } = useDraftOffer({
    kind: "entry",
    targetId: id || null,
    lookupTargetId: id,
    getPayload: () => toDraftPayload(values),
    isDirty: isEdited(values, opened),
    enabled: !simId && !libraryId && isLoaded,
    parse: parseDraft,
    apply,
    serialize: (draft) => JSON.stringify(toDraftPayload(withDraft(values, draft))),
  });

  const goOnWith = useStableCallback((draft: FormDraftRow | null) => {
    const payload = draft && parseDraft(draft);
    if (payload) {
      setDraft(draft);
      apply(payload);
    }
    setIsLoaded(true);
  });
  useEffect(() => {
    if (!openedDraftId) return;
    let isCurrent = true;
    getDraftById(db, openedDraftId)
      .then((draft) => isCurrent && goOnWith(draft))
      .catch(logFailure("getDraftById"));
    return () => {
      isCurrent = false;
    };
  }, [db, openedDraftId, goOnWith]);

  const saved = id ? toDraftPayload(opened) : null;
  const draft = pendingPayload ?? { ...toDraftPayload(values), kcalFromImport: false };
  const draftPreview: DraftPreview | null = offer.hasDraft ? { kind: "entry", saved, draft } : null;
  return { ...offer, draftPreview };
}

/** The food of a draft that has lain too long is logged today. */
function parseDraft({ payload, target_id }: FormDraftRow): EntryDraftPayload | null {
  const draft = parseEntryDraftPayload(payload);
  if (!draft || target_id) return draft;
  return { ...draft, entryDate: loggingDate(draft.entryDate, todayISO()) };
}
