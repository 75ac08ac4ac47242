import { useRef, useState } from "react";
import { useTranslation } from "react-i18next";
import { Text, type TextInput, View } from "react-native";
import type { MealTag } from "@/db/mealTags";
import { Button } from "@/ui/Button";
import { FormField } from "@/ui/forms/FormField";
import { useSaveGuard } from "@/ui/forms/useSaveGuard";
import { SectionHeader } from "@/ui/lists/SectionHeader";
import { AppAlert } from "@/ui/overlays/AppAlert";
import { confirm } from "@/ui/overlays/confirm";
import { useAppAlert } from "@/ui/overlays/useAppAlert";
import { LoadError } from "@/ui/screen/LoadError";
import { ScreenBody } from "@/ui/screen/ScreenBody";
import { SectionLoading } from "@/ui/screen/SectionLoading";
import { MAX_MEAL_TAGS } from "@/values/mealTags";
import { TagList } from "./TagList";
import { useMealTags } from "./useMealTags";

/** Where meal tags are added, renamed and deleted. */
export function ManageTagsScreen() {
  const { t } = useTranslation();
  const { tags, loading, error, retry, ...change } = useMealTags();
  const { alert, alertMsg, showAlert, clearAlert } = useAppAlert();
  const { save: run, isSaving } = useSaveGuard(async (action: () => Promise<void>) => {
    await action();
    return false;
  });
  const field = useRef<TextInput>(null);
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
    if (!renamed && isFull) {
      showAlert(limit, t("mealTags.maxReachedTitle"));
      return;
    }
    await (renamed ? change.updateTag(renamed.id, name) : change.addTag(name));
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
      await change.removeTag(tag.id);
      if (tag.id === renamedId) edit(null);
    });
  };

  return (
    <>
      <ScreenBody saving={isSaving}>
        <SectionHeader uppercase label={t("mealTags.newTag")} />
        <FormField
          ref={field}
          label={t("mealTags.newTagLabel")}
          placeholder={t("mealTags.newTagPlaceholder")}
          value={text}
          onChangeText={setText}
          returnKeyType="done"
          onSubmitEditing={() => run(submit)}
        />
        <View className="mt-3 flex-row gap-3">
          <Button
            className="flex-1"
            label={t(renamed ? "common.save" : "common.add")}
            onPress={() => run(submit)}
            disabled={!canSubmit}
          />
          {renamed && (
            <Button
              className="flex-1"
              variant="secondary"
              label={t("common.cancel")}
              onPress={() => edit(null)}
            />
          )}
        </View>
        {isFull && <Text className="mt-2 text-xs text-muted">{limit}</Text>}

        <SectionHeader uppercase label={t("mealTags.yourTags")} className="mb-2 mt-6" />
        {tags.length > 0 ? (
          <TagList
            tags={tags}
            onRename={(tag) => {
              edit(tag);
              field.current?.focus();
            }}
            onDelete={remove}
          />
        ) : loading ? (
          <SectionLoading />
        ) : error ? (
          <LoadError message={t("mealTags.loadError")} onRetry={retry} />
        ) : (
          <Text className="text-sm text-muted">{t("mealTags.empty")}</Text>
        )}
      </ScreenBody>
      <AppAlert
        visible={alertMsg !== null}
        title={alert?.title}
        message={alertMsg ?? ""}
        onClose={clearAlert}
      />
    </>
  );
}
