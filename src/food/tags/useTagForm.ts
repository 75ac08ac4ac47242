import { useState } from "react";
import { useTranslation } from "react-i18next";
import type { MealTag } from "@/db/tables/mealTags";
import { MAX_MEAL_TAGS } from "@/records/mealTags";
import { useSaveGuard } from "@/ui/forms/useSaveGuard";
import { confirm } from "@/ui/overlays/confirm";
import { useMealTags } from "./useMealTags";

/** The field for the name of a new tag, or of one that is being renamed. */
export function useTagForm(onLimit: (message: string) => void) {
  const { t } = useTranslation();
  const mealTags = useMealTags();
  const { tags, loading, error } = mealTags;
  const { save: run, isSaving } = useSaveGuard(async (action: () => Promise<void>) => {
    await action();
    return false;
  });
  const [text, setText] = useState("");
  const [renamedId, setRenamedId] = useState<string | null>(null);
  const renamed = tags.find(({ id }) => id === renamedId);
  const name = text.trim();
  const isFull = tags.length >= MAX_MEAL_TAGS;
  const limit = t("mealTags.maxReachedMessage", { max: MAX_MEAL_TAGS });
  // The colour and the place of a new tag depend on the others.
  const canSubmit = name !== "" && !loading && !error;

  const edit = (tag: MealTag | null) => {
    setRenamedId(tag?.id ?? null);
    setText(tag?.name ?? "");
  };
  const submit = async () => {
    if (!canSubmit) return;
    if (!renamed && isFull) return onLimit(limit);
    await (renamed ? mealTags.updateTag(renamed.id, name) : mealTags.addTag(name));
    edit(null);
  };
  const remove = async (tag: MealTag) => {
    const question = {
      title: t("mealTags.deleteTitle"),
      message: t("mealTags.deleteMessage"),
      confirmLabel: t("common.delete"),
    };
    if (!(await confirm(question))) return;
    await run(async () => {
      await mealTags.removeTag(tag.id);
      if (tag.id === renamedId) edit(null);
    });
  };
  return {
    mealTags,
    text,
    setText,
    isRenaming: renamed !== undefined,
    edit,
    isFull,
    limit,
    canSubmit,
    isSaving,
    submit: () => run(submit),
    remove,
  };
}
