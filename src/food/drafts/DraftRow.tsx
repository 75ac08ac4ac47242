import { router } from "expo-router";
import { memo } from "react";
import { useTranslation } from "react-i18next";
import { useDatabase } from "@/db/live/DatabaseProvider";
import { discardDraft } from "@/db/tables/drafts";
import { SwipeableEntryRow } from "@/food/rows/SwipeableEntryRow";
import { showToast } from "@/ui/overlays/ToastHost";
import { buildRoute } from "@/values/buildRoute";
import { DraftBadge } from "./DraftBadge";
import type { DraftSummary } from "./summarizeDraft";

/** A new record that was never saved. */
export const DraftRow = memo(function DraftRow({ draft }: { draft: DraftSummary }) {
  const { t } = useTranslation();
  const db = useDatabase();
  const { id, kind, name, weight, ingredientCount, ...totals } = draft;
  const isDish = kind === "dish";
  const editRoute = buildRoute(isDish ? "/add-dish" : "/add-entry", { draftId: id });
  const discard = async () => {
    await discardDraft(db, id);
    showToast(t("drafts.toast.discarded"));
  };
  return (
    <SwipeableEntryRow
      {...totals}
      id={id}
      name={name || t("drafts.untitled")}
      quantity={weight}
      subtitle={isDish ? t("dishes.ingredientCount", { count: ingredientCount }) : undefined}
      variant="draft"
      badgeIcon={<DraftBadge />}
      editRoute={editRoute}
      onPress={() => router.push(editRoute)}
      onDelete={discard}
      deleteTitle={t("drafts.discardConfirm.title")}
      deleteMessage={t("drafts.discardConfirm.message")}
      deleteConfirmLabel={t("drafts.banner.discard")}
    />
  );
});
