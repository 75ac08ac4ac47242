import { router, useNavigation } from "expo-router";
import Trash2 from "lucide-react-native/icons/trash-2";
import Undo2 from "lucide-react-native/icons/undo-2";
import { type ReactNode, useCallback, useMemo, useState } from "react";
import { useTranslation } from "react-i18next";
import { AddFormSheets } from "@/ui/forms/AddFormSheets";
import { FormActionBar } from "@/ui/forms/FormActionBar";
import { HeaderActionsRow } from "@/ui/header/HeaderActionsRow";
import { HeaderBackButton } from "@/ui/header/HeaderBackButton";
import { ScreenHeader } from "@/ui/header/ScreenHeader";
import { useHeaderMenu } from "@/ui/header/useHeaderMenu";
import { HelpButton } from "@/ui/help/HelpButton";
import { DropdownMenu } from "@/ui/overlays/DropdownMenu";
import type { MenuItem } from "@/ui/overlays/DropdownMenuHost";
import { useAppAlert } from "@/ui/overlays/useAppAlert";
import { TabbedBody } from "@/ui/screen/TabbedBody";
import { useColors } from "@/ui/theme/theme";
import { useStableCallback } from "@/ui/useStableCallback";
import { useWeightForm, type WeightForm } from "./useWeightForm";
import { WeightFields } from "./WeightFields";
import { WeightTrend } from "./WeightTrend";

const TABS = [
  { value: "form", labelKey: "addWeight.formTab" },
  { value: "trend", labelKey: "addWeight.trendTab" },
] as const;

type Tab = (typeof TABS)[number]["value"];

/** Records a weighing or corrects one, and shows how the weight goes. */
export function AddWeightModal() {
  const { t } = useTranslation();
  const { alertMsg, showAlert, clearAlert } = useAppAlert();
  const form = useWeightForm((errorKey) => showAlert(t(errorKey)));
  const [tab, setTab] = useState<Tab>("form");
  useWeightHeader(form, tab);

  const content: Record<Tab, ReactNode> = {
    form: <WeightFields form={form} />,
    trend: <WeightTrend form={form} />,
  };
  return (
    <>
      <TabbedBody
        tabs={TABS}
        tab={tab}
        onChangeTab={setTab}
        saving={form.isSaving}
        contentClassName="gap-4 p-5 pb-10"
        footerFollowsKeyboard
        footer={
          tab === "form" && (
            <FormActionBar
              mainLabel={t(form.isEdit ? "addWeight.updateEntry" : "addWeight.saveEntry")}
              onMain={form.save}
              mainLoading={form.isSaving}
              onBack={router.back}
              backAccessibilityLabel={t("common.cancel")}
            />
          )
        }
      >
        {content[tab]}
      </TabbedBody>
      <AddFormSheets
        screenKey="addWeight"
        fieldKeys={["weightKg", "musclePct", "fatPct", "visceralFatPct", "restOfBody"]}
        alertMsg={alertMsg}
        clearAlert={clearAlert}
      />
    </>
  );
}

function useWeightHeader(form: WeightForm, tab: Tab) {
  const { t } = useTranslation();
  const { isEdit } = form;
  const items = useMenuItems(form, tab);
  const header = useCallback(
    () => (
      <ScreenHeader
        title={t(isEdit ? "addWeight.editTitle" : "addWeight.title")}
        left={<HeaderBackButton />}
        right={
          <HeaderActionsRow>
            <HelpButton sheetKey="addWeight" />
            {items.length > 0 && <DropdownMenu items={items} />}
          </HeaderActionsRow>
        }
      />
    ),
    [t, isEdit, items],
  );
  useHeaderMenu(useNavigation(), () => ({ header }));
}

function useMenuItems(form: WeightForm, tab: Tab): MenuItem[] {
  const { t } = useTranslation();
  const { sub, dangerStrong } = useColors();
  const restoreForm = useStableCallback(form.handleRestoreForm);
  const clearAll = useStableCallback(form.handleClearAll);
  const restoreCleared = useStableCallback(form.handleRestore);
  const remove = useStableCallback(form.handleConfirmDelete);
  const { isEdit } = form;
  const hasHistory = Boolean(form.history?.length);
  const hasCleared = form.clearedIds.length > 0;

  return useMemo(() => {
    const restore = { label: t("addWeight.restore"), icon: <Undo2 size={18} color={sub} /> };
    const destructive = { icon: <Trash2 size={18} color={dangerStrong} />, destructive: true };
    const items: MenuItem[] = [];
    if (tab === "form") items.push({ ...restore, onPress: restoreForm });
    if (tab === "trend" && !isEdit && hasHistory) {
      items.push({ ...destructive, label: t("addWeight.clearAll"), onPress: clearAll });
    }
    if (tab === "trend" && !isEdit && hasCleared) {
      items.push({ ...restore, onPress: restoreCleared, separatorBefore: hasHistory });
    }
    if (isEdit) {
      const separatorBefore = items.length > 0;
      items.push({ ...destructive, label: t("common.delete"), onPress: remove, separatorBefore });
    }
    return items;
  }, [
    t,
    sub,
    dangerStrong,
    tab,
    isEdit,
    hasHistory,
    hasCleared,
    restoreForm,
    clearAll,
    restoreCleared,
    remove,
  ]);
}
