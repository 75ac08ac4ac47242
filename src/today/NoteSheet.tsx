import { useState } from "react";
import { useTranslation } from "react-i18next";
import { useDatabase } from "@/db/live/DatabaseProvider";
import { useLiveRead } from "@/db/live/useLiveRead";
import { getNote, upsertNote } from "@/db/tables/note";
import { FormField } from "@/ui/forms/FormField";
import { FormSheet } from "@/ui/forms/FormSheet";
import { useSaveGuard } from "@/ui/forms/useSaveGuard";
import { startingAfresh } from "@/ui/overlays/startingAfresh";
import { LoadError } from "@/ui/screen/LoadError";
import { useNoteSheetStore } from "./useNoteSheetStore";

/** The user's one note. The root holds the sheet for the whole app. */
export function NoteSheet() {
  const { visible, close } = useNoteSheetStore();
  return <NoteForm visible={visible} onClose={close} />;
}

interface NoteFormProps {
  visible: boolean;
  onClose: () => void;
}

const NoteForm = startingAfresh(function NoteForm({ visible, onClose }: NoteFormProps) {
  const { t } = useTranslation();
  const { text, setText, hasFailed, retry, isSaving, save } = useNote(onClose);
  return (
    <FormSheet
      visible={visible}
      title={t("note.title")}
      onClose={onClose}
      saveLabel={t("note.save")}
      canSave={text !== null}
      onSave={save}
      isSaving={isSaving}
    >
      {hasFailed ? (
        <LoadError onRetry={retry} />
      ) : (
        <FormField
          label={t("note.placeholder")}
          multiline
          numberOfLines={6}
          className="min-h-[120px]"
          value={text ?? ""}
          onChangeText={setText}
          editable={text !== null}
        />
      )}
    </FormSheet>
  );
});

/** `text` is null until the note has been read: saving before that would overwrite it unseen. */
function useNote(onClose: () => void) {
  const db = useDatabase();
  const { value: note, status, reload } = useLiveRead(getNote);
  const [typed, setText] = useState<string | null>(null);
  const text = note === undefined ? null : (typed ?? note?.body ?? "");
  const hasFailed = text === null && status === "failed";

  const { save, isSaving } = useSaveGuard(async () => {
    await upsertNote(db, text || null);
    return onClose;
  });
  return { text, setText, hasFailed, retry: reload, isSaving, save };
}
