/*
 * Shows one logged activity, found by the id in the route, with edit and delete in the header
 * menu. One hook supplies the row, the failure flag and the reload and delete actions. The row
 * then feeds the title, the hero and the sections, and a second hook builds the header from it.
 * Both hooks run before the early returns, so the header stands while the row is missing or could
 * not be read.
 */
import { router, useNavigation } from "expo-router";
import Pencil from "lucide-react-native/icons/pencil";
import Trash2 from "lucide-react-native/icons/trash-2";
import { useCallback } from "react";
import { useTranslation } from "react-i18next";
import type { EntryRow } from "@/records/rows.types";
import { useRouteParams } from "@/shell/useRouteParams";
import { intervalsActivityIdFromEntryId } from "@/training/intervals/intervalsEntryId";
import { PlanWeekButton } from "@/training/sessions/PlanWeekButton";
import { FormActionBar } from "@/ui/forms/FormActionBar";
import { HeaderActionsRow } from "@/ui/header/HeaderActionsRow";
import { HeaderBackButton } from "@/ui/header/HeaderBackButton";
import { ScreenHeader } from "@/ui/header/ScreenHeader";
import { useHeaderMenu } from "@/ui/header/useHeaderMenu";
import { DropdownMenu } from "@/ui/overlays/DropdownMenu";
import { LoadError } from "@/ui/screen/LoadError";
import { ScreenBody } from "@/ui/screen/ScreenBody";
import { useColors } from "@/ui/theme/theme";
import { useStableCallback } from "@/ui/useStableCallback";
import { ActivityDetailSections } from "./ActivityDetailSections";
import { ActivityHero } from "./ActivityHero";
import { ActivityTitle } from "./ActivityTitle";
import { activityEditRoute } from "./activityEditRoute";
import { useShownActivity } from "./useShownActivity";

/** One logged activity: what it burned, and what was measured. */
export function ActivityDetailScreen() {
  const { t } = useTranslation();
  const { id } = useRouteParams();
  const { row, hasFailed, reload, confirmDelete } = useShownActivity(id);
  useDetailHeader(row, confirmDelete);

  // Tested before the row, so a failure offers the retry even if a row is still held.
  if (hasFailed) {
    return (
      <ScreenBody>
        <LoadError onRetry={reload} />
      </ScreenBody>
    );
  }
  // Neither a row nor a failure: the body stays empty, under the same header.
  if (!row) return <ScreenBody />;
  return (
    <ScreenBody
      contentClassName="gap-3 p-5 pb-10"
      footer={<FormActionBar mainLabel={t("common.gotIt")} onMain={router.back} />}
    >
      <ActivityTitle row={row} />
      <ActivityHero row={row} />
      <ActivityDetailSections row={row} />
    </ScreenBody>
  );
}

function useDetailHeader(row: EntryRow | null, onDelete: () => void) {
  // Only a row from intervals.icu has an activity id there. For other rows, and while there is no
  // row, the plan week button gets null.
  const activityId =
    row?.source === "intervals_icu" ? intervalsActivityIdFromEntryId(row.id) : null;
  const edit = useStableCallback(() => {
    // The menu is there before the row is, and a press on edit does nothing until then.
    if (row) router.push(activityEditRoute(row));
  });
  const remove = useStableCallback(onDelete);
  // The header function stays the same until the activity id or one of the handlers changes. A
  // value used inside it has to be in this list, or the header would go on showing the old one.
  const header = useCallback(
    () => <DetailHeader activityId={activityId} onEdit={edit} onDelete={remove} />,
    [activityId, edit, remove],
  );
  useHeaderMenu(useNavigation(), () => ({ header }));
}

interface DetailHeaderProps {
  /** On intervals.icu. */
  activityId: string | null;
  onEdit: () => void;
  onDelete: () => void;
}

function DetailHeader({ activityId, onEdit, onDelete }: DetailHeaderProps) {
  const { t } = useTranslation();
  const { text, dangerStrong } = useColors();
  const edit = {
    label: t("common.edit"),
    icon: <Pencil size={18} color={text} />,
    onPress: onEdit,
  };
  const remove = {
    label: t("common.delete"),
    icon: <Trash2 size={18} color={dangerStrong} />,
    onPress: onDelete,
    destructive: true,
    separatorBefore: true,
  };
  return (
    <ScreenHeader
      title={t("activityDetail.title")}
      left={<HeaderBackButton />}
      right={
        <HeaderActionsRow>
          <PlanWeekButton activityId={activityId} />
          <DropdownMenu items={[edit, remove]} />
        </HeaderActionsRow>
      }
    />
  );
}
