import { router, useNavigation } from "expo-router";
import Pencil from "lucide-react-native/icons/pencil";
import Trash2 from "lucide-react-native/icons/trash-2";
import { useCallback } from "react";
import { useTranslation } from "react-i18next";
import type { EntryRow } from "@/records/rows.types";
import { PlanWeekButton } from "@/training/sessions/PlanWeekButton";
import { FormActionBar } from "@/ui/forms/FormActionBar";
import { HeaderActionsRow } from "@/ui/header/HeaderActionsRow";
import { HeaderBackButton } from "@/ui/header/HeaderBackButton";
import { ScreenHeader } from "@/ui/header/ScreenHeader";
import { useHeaderMenu } from "@/ui/header/useHeaderMenu";
import { useMenuItems } from "@/ui/header/useMenuItems";
import { DropdownMenu } from "@/ui/overlays/DropdownMenu";
import { LoadError } from "@/ui/screen/LoadError";
import { ScreenBody } from "@/ui/screen/ScreenBody";
import { useRouteParams } from "@/ui/screen/useRouteParams";
import { AnalyzeBar } from "../analysis/AnalyzeBar";
import { activityEditRoute } from "../form/activityEditRoute";
import { useActivityAnalysisNote } from "../useActivityAnalysisNote";
import { activityIdOf } from "../useActivityOnPlatform";
import { ActivityDetailSections } from "./ActivityDetailSections";
import { ActivityHero } from "./ActivityHero";
import { ActivityTitle } from "./ActivityTitle";
import { useShownActivity } from "./useShownActivity";

/** One logged activity: what it burned, and what was measured. */
export function ActivityDetailScreen() {
  const { t } = useTranslation();
  const { id } = useRouteParams();
  const { row, hasFailed, reload, confirmDelete } = useShownActivity(id);
  const { analysis, flow, section, sheets } = useActivityAnalysisNote(row);
  useDetailHeader(row, confirmDelete);

  if (hasFailed) {
    return (
      <ScreenBody>
        <LoadError onRetry={reload} />
      </ScreenBody>
    );
  }
  if (!row) return <ScreenBody />;
  return (
    <>
      <ScreenBody
        contentClassName="gap-3 p-5 pb-10"
        footer={
          analysis.enabled ? (
            <AnalyzeBar analysis={analysis} onAnalyze={flow.openSheet} onBack={router.back} />
          ) : (
            <FormActionBar mainLabel={t("common.gotIt")} onMain={router.back} />
          )
        }
      >
        <ActivityTitle row={row} />
        <ActivityHero row={row} />
        <ActivityDetailSections row={row} analysisSection={section} />
      </ScreenBody>
      {sheets}
    </>
  );
}

const MENU = {
  edit: { labelKey: "common.edit", Icon: Pencil },
  remove: { labelKey: "common.delete", Icon: Trash2, destructive: true, separatorBefore: true },
} as const;

function useDetailHeader(row: EntryRow | null, onDelete: () => void) {
  const { t } = useTranslation();
  const activityId = activityIdOf(row);
  const items = useMenuItems(MENU, {
    edit: row && (() => router.push(activityEditRoute(row))),
    remove: row && onDelete,
  });
  const header = useCallback(
    () => (
      <ScreenHeader
        title={t("activityDetail.title")}
        left={<HeaderBackButton />}
        right={
          <HeaderActionsRow>
            <PlanWeekButton activityId={activityId} />
            {items.length > 0 && <DropdownMenu items={items} />}
          </HeaderActionsRow>
        }
      />
    ),
    [t, activityId, items],
  );
  useHeaderMenu(useNavigation(), () => ({ header }));
}
