import { useCallback } from "react";
import { useTranslation } from "react-i18next";
import { useLiveRead } from "@/db/live/useLiveRead";
import { getEntriesByTagInRange } from "@/db/tables/entries";
import { EntryRowBody } from "@/food/rows/EntryRowBody";
import type { Database } from "@/platform/database/database.types";
import { toTotals } from "@/records/totals";
import { FormActionBar } from "@/ui/forms/FormActionBar";
import { MutedText } from "@/ui/MutedText";
import { BottomSheet } from "@/ui/overlays/BottomSheet";
import { LoadError } from "@/ui/screen/LoadError";
import { SectionLoading } from "@/ui/screen/SectionLoading";

interface TagEntriesProps {
  /** Null for the entries without a tag. */
  tagId: string | null;
  start: string;
  end: string;
}

interface TagEntriesSheetProps extends TagEntriesProps {
  visible: boolean;
  onClose: () => void;
  tagName: string;
}

/** What was eaten under one meal tag. */
export function TagEntriesSheet({ visible, onClose, tagName, ...entries }: TagEntriesSheetProps) {
  const { t } = useTranslation();
  return (
    <BottomSheet
      visible={visible}
      title={tagName}
      onClose={onClose}
      footer={<FormActionBar size="md" mainLabel={t("common.ok")} onMain={onClose} />}
    >
      <TagEntries {...entries} />
    </BottomSheet>
  );
}

/** The sheet makes it anew for each opening, so that it never shows the entries of the last tag. */
function TagEntries({ tagId, start, end }: TagEntriesProps) {
  const { t } = useTranslation();
  const {
    value: entries,
    status,
    reload,
  } = useLiveRead(
    useCallback(
      (db: Database) => getEntriesByTagInRange(db, start, end, tagId),
      [start, end, tagId],
    ),
  );
  if (status === "failed") {
    return <LoadError onRetry={reload} />;
  }
  if (status === "loading" || !entries) return <SectionLoading />;
  if (entries.length === 0) {
    return <MutedText>{t("stats.tagEntriesEmpty")}</MutedText>;
  }
  return entries.map((entry) => (
    <EntryRowBody
      key={entry.id}
      name={entry.food_name}
      {...toTotals(entry)}
      quantity={entry.quantity}
      pieces={entry.pieces}
    />
  ));
}
