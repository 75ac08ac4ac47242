import { router } from "expo-router";
import Trash2 from "lucide-react-native/icons/trash-2";
import Undo2 from "lucide-react-native/icons/undo-2";
import { type ReactNode, useState } from "react";
import { useTranslation } from "react-i18next";
import { AddFormSheets } from "@/ui/forms/AddFormSheets";
import { FormActionBar } from "@/ui/forms/FormActionBar";
import { useStayWhileSaving } from "@/ui/forms/useStayWhileSaving";
import { useFormHeader } from "@/ui/header/useFormHeader";
import { useMenuItems } from "@/ui/header/useMenuItems";
import { useAppAlert } from "@/ui/overlays/useAppAlert";
import { TabbedBody } from "@/ui/screen/TabbedBody";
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
  useStayWhileSaving(form.isSaving);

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

const MENU = {
  restoreForm: { labelKey: "addWeight.restore", Icon: Undo2 },
  clearAll: { labelKey: "addWeight.clearAll", Icon: Trash2, destructive: true },
  restoreCleared: { labelKey: "addWeight.restore", Icon: Undo2, separatorBefore: true },
  remove: { labelKey: "common.delete", Icon: Trash2, destructive: true, separatorBefore: true },
} as const;

function useWeightHeader(form: WeightForm, tab: Tab) {
  const { t } = useTranslation();
  const { isEdit, history, clearedIds } = form;
  const isList = tab === "trend" && !isEdit;
  const menuItems = useMenuItems(MENU, {
    restoreForm: tab === "form" && form.handleRestoreForm,
    clearAll: isList && Boolean(history?.length) && form.handleClearAll,
    restoreCleared: isList && clearedIds.length > 0 && form.handleRestore,
    remove: isEdit && form.handleConfirmDelete,
  });
  useFormHeader({
    title: t(isEdit ? "addWeight.editTitle" : "addWeight.title"),
    helpKey: "addWeight",
    menuItems,
  });
}
