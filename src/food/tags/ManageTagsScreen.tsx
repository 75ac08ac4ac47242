import { type ComponentProps, useRef } from "react";
import { useTranslation } from "react-i18next";
import { Text, type TextInput, View } from "react-native";
import { Button } from "@/ui/Button";
import { FormField } from "@/ui/forms/FormField";
import { SectionHeader } from "@/ui/lists/SectionHeader";
import { MutedText } from "@/ui/MutedText";
import { AppAlert } from "@/ui/overlays/AppAlert";
import { useAppAlert } from "@/ui/overlays/useAppAlert";
import { LoadError } from "@/ui/screen/LoadError";
import { ScreenBody } from "@/ui/screen/ScreenBody";
import { SectionLoading } from "@/ui/screen/SectionLoading";
import { TagList } from "./TagList";
import type { useMealTags } from "./useMealTags";
import { useTagForm } from "./useTagForm";

/** Where meal tags are added, renamed and deleted. */
export function ManageTagsScreen() {
  const { t } = useTranslation();
  const { alert, showAlert, clearAlert } = useAppAlert();
  const form = useTagForm((limit) => showAlert(limit, t("mealTags.maxReachedTitle")));
  const field = useRef<TextInput>(null);
  return (
    <>
      <ScreenBody saving={form.isSaving}>
        <SectionHeader uppercase label={t("mealTags.newTag")} />
        <FormField
          ref={field}
          label={t("mealTags.newTagLabel")}
          placeholder={t("mealTags.newTagPlaceholder")}
          value={form.text}
          onChangeText={form.setText}
          returnKeyType="done"
          onSubmitEditing={form.submit}
        />
        <View className="mt-3 flex-row gap-3">
          <Button
            className="flex-1"
            label={t(form.isRenaming ? "common.save" : "common.add")}
            onPress={form.submit}
            disabled={!form.canSubmit}
          />
          {form.isRenaming && (
            <Button
              className="flex-1"
              variant="secondary"
              label={t("common.cancel")}
              onPress={() => form.edit(null)}
            />
          )}
        </View>
        {form.isFull && <Text className="mt-2 text-xs text-muted">{form.limit}</Text>}

        <SectionHeader uppercase label={t("mealTags.yourTags")} className="mb-2 mt-6" />
        <YourTags
          {...form.mealTags}
          onRename={(tag) => {
            form.edit(tag);
            field.current?.focus();
          }}
          onDelete={form.remove}
        />
      </ScreenBody>
      <AppAlert {...alert} onClose={clearAlert} />
    </>
  );
}

type YourTagsProps = Pick<ReturnType<typeof useMealTags>, "tags" | "loading" | "error" | "retry"> &
  Pick<ComponentProps<typeof TagList>, "onRename" | "onDelete">;

function YourTags({ tags, loading, error, retry, onRename, onDelete }: YourTagsProps) {
  const { t } = useTranslation();
  if (tags.length > 0) return <TagList tags={tags} onRename={onRename} onDelete={onDelete} />;
  if (loading) return <SectionLoading />;
  if (error) return <LoadError message={t("mealTags.loadError")} onRetry={retry} />;
  return <MutedText>{t("mealTags.empty")}</MutedText>;
}
