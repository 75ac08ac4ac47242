import { router } from "expo-router";
import type { ParseKeys } from "i18next";
import { useState } from "react";
import { useDatabase } from "@/db/live/DatabaseProvider";
import { updateActivity } from "@/db/tables/activityEntries";
import { useRunGuard } from "@/ui/forms/useRunGuard";
import { readAmount } from "@/values/numbers";
import { confirmActivityDeletion } from "../confirmActivityDeletion";
import { deleteActivity } from "../deleteActivity";
import { computeCarbsPreview, initialCarbsPercent, validateActivityInputs } from "./activityInputs";

/** What the link to the form says of the activity. */
interface AddActivityRouteParams {
  id?: string;
  description?: string;
  kcal?: string;
  carbs?: string;
}

interface ActivityFormOptions {
  params: AddActivityRouteParams;
  onInvalid: (errorKey: ParseKeys) => void;
}

/** The form for an activity that is logged already. */
export function useActivityForm({ params, onInvalid }: ActivityFormOptions) {
  const db = useDatabase();
  const { id } = params;
  const start = {
    kcal: params.kcal ?? "",
    carbsPercent: initialCarbsPercent(
      readAmount(params.carbs ?? ""),
      readAmount(params.kcal ?? ""),
    ),
  };
  const [description, setDescription] = useState(params.description ?? "");
  const [kcal, setKcal] = useState(start.kcal);
  const [carbsPercent, setCarbsPercent] = useState(start.carbsPercent);
  const carbsPreview = computeCarbsPreview(kcal, carbsPercent);

  /** The share is a rounded one: grams that nobody changed must not be made of it. */
  const carbsToSave = () => {
    const isAsStored = kcal === start.kcal && carbsPercent === start.carbsPercent;
    return isAsStored && params.carbs ? readAmount(params.carbs) : carbsPreview.carbsGrams;
  };

  const { run, isSaving } = useRunGuard();
  const store = async () => {
    if (!id) return false;
    const checked = validateActivityInputs({ description, kcal, carbsGrams: carbsToSave() });
    if (!checked.ok) {
      onInvalid(checked.errorKey);
      return false;
    }
    const { description: food_name, carbsG: carbs_g } = checked;
    await updateActivity(db, id, { food_name, kcal: checked.kcal, carbs_g });
    return router.back;
  };
  const remove = async () => {
    if (!id) return false;
    await deleteActivity(db, id);
    return router.back;
  };

  return {
    description,
    setDescription,
    kcal,
    setKcal,
    carbsPercent,
    setCarbsPercent,
    carbsPreview,
    isSaving,
    save: () => run(store),
    confirmDelete: async () => {
      if (await confirmActivityDeletion()) await run(remove);
    },
  };
}
