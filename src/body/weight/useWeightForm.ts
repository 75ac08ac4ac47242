import { router } from "expo-router";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { useDatabase } from "@/db/live/DatabaseProvider";
import { useLiveRead } from "@/db/live/useLiveRead";
import {
  clearAllWeightEntries,
  getWeightHistory,
  restoreWeightEntries,
} from "@/db/tables/weightEntries";
import { useToday } from "@/diet/day/useToday";
import { useProfile } from "@/diet/profile/useProfile";
import type { Database } from "@/platform/database/database.types";
import type { WeightEntryRow } from "@/records/rows.types";
import { useSaveGuard } from "@/ui/forms/useSaveGuard";
import { confirm } from "@/ui/overlays/confirm";
import { tellSaveFailure } from "@/ui/overlays/tellSaveFailure";
import { useRouteParams } from "@/ui/screen/useRouteParams";
import { isCalendarDate } from "@/values/dates";
import { newId } from "@/values/newId";
import { computeBreakdown } from "./computeBreakdown";
import { deleteWeighing } from "./deleteWeighing";
import type { AddWeightRouteParams } from "./editRouteForWeightEntry";
import { saveWeighing } from "./saveWeighing";
import {
  validateWeightInputs,
  type WeightErrorKey,
  type WeightInputs,
} from "./validateWeightInputs";

type FormTexts = WeightInputs & { entryDate: string };

export type WeightForm = ReturnType<typeof useWeightForm>;

const LISTED = 10;
const CHARTED = 30;

/** The form for one weighing, and the last ones. */
export function useWeightForm(onInvalid: (errorKey: WeightErrorKey) => void) {
  const { t } = useTranslation();
  const db = useDatabase();
  const { profile } = useProfile();
  const params: AddWeightRouteParams = useRouteParams();
  const isEdit = Boolean(params.id);
  const [id] = useState(() => params.id || newId());
  const today = useToday();
  const { value: newestFirst, status, reload } = useLiveRead(readHistory);

  const last = isEdit ? null : toTexts(newestFirst?.[0], profile.weight_kg);
  const startOf = (field: keyof WeightInputs) => params[field] || (last?.[field] ?? "");
  const starting: FormTexts = {
    entryDate: params.date && isCalendarDate(params.date) ? params.date : today,
    weight: startOf("weight"),
    muscle: startOf("muscle"),
    fat: startOf("fat"),
    visceral: startOf("visceral"),
  };
  // An emptied field counts as typed, and stays empty.
  const [typed, setTyped] = useState<Partial<FormTexts>>({});
  const texts = { ...starting, ...typed };
  // Midnight doesn't move what was typed before it.
  const setterOf = (field: keyof FormTexts) => (text: string) =>
    setTyped((before) => ({ entryDate: texts.entryDate, ...before, [field]: text }));

  const { save: run, isSaving } = useSaveGuard(async (change: () => Promise<unknown>) => {
    await change();
    return router.back;
  });
  const save = () => {
    const inputs = validateWeightInputs(texts);
    if (!inputs.ok) return onInvalid(inputs.errorKey);
    return run(() =>
      saveWeighing(db, id, {
        date: texts.entryDate,
        weight_kg: inputs.weight,
        muscle_pct: inputs.muscle,
        fat_pct: inputs.fat,
        visceral_fat_pct: inputs.visceral,
      }),
    );
  };
  const handleConfirmDelete = async () => {
    const isConfirmed = await confirm({
      title: t("common.deleteEntryTitle"),
      message: t("common.deleteEntryMessage"),
      confirmLabel: t("common.delete"),
    });
    if (isConfirmed) await run(() => deleteWeighing(db, id));
  };

  return {
    isEdit,
    ...texts,
    setEntryDate: setterOf("entryDate"),
    setWeight: setterOf("weight"),
    setMuscle: setterOf("muscle"),
    setFat: setterOf("fat"),
    setVisceral: setterOf("visceral"),
    breakdown: computeBreakdown(texts),
    /** The newest first; undefined until it is known. */
    history: newestFirst?.slice(0, LISTED),
    /** The oldest first. */
    chartHistory: [...(newestFirst ?? [])].reverse(),
    hasFailed: status === "failed",
    reload,
    isSaving,
    save,
    handleConfirmDelete,
    handleRestoreForm: () => setTyped({}),
    ...useClearing(db),
  };
}

function readHistory(db: Database): Promise<WeightEntryRow[]> {
  return getWeightHistory(db, CHARTED);
}

/** A new weighing starts as the last one. */
function toTexts(latest: WeightEntryRow | undefined, profileWeightKg: number | null): WeightInputs {
  const toText = (value: number | null | undefined) => String(value ?? "");
  return {
    weight: toText(latest?.weight_kg ?? profileWeightKg),
    muscle: toText(latest?.muscle_pct),
    fat: toText(latest?.fat_pct),
    visceral: toText(latest?.visceral_fat_pct),
  };
}

/** All weighings can be deleted at once, and come back as long as the screen is open. */
function useClearing(db: Database) {
  const { t } = useTranslation();
  const [clearedIds, setClearedIds] = useState<readonly string[]>([]);

  const handleClearAll = async () => {
    const isConfirmed = await confirm({
      title: t("addWeight.clearAllTitle"),
      message: t("addWeight.clearAllMessage"),
      confirmLabel: t("addWeight.clearAll"),
    });
    if (!isConfirmed) return;
    const ids = await clearAllWeightEntries(db);
    setClearedIds((before) => [...before, ...ids]);
  };
  const handleRestore = async () => {
    await restoreWeightEntries(db, clearedIds);
    setClearedIds((before) => before.filter((id) => !clearedIds.includes(id)));
  };
  return {
    clearedIds,
    handleClearAll: () => handleClearAll().catch(tellSaveFailure("clearAllWeightEntries")),
    handleRestore: () => handleRestore().catch(tellSaveFailure("restoreWeightEntries")),
  };
}
