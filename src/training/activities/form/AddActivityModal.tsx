import { router } from "expo-router";
import Trash2 from "lucide-react-native/icons/trash-2";
import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import { AmountCard } from "@/ui/amounts/AmountCard";
import { AddFormSheets } from "@/ui/forms/AddFormSheets";
import { FormActionBar } from "@/ui/forms/FormActionBar";
import { FormField } from "@/ui/forms/FormField";
import { useFormHeader } from "@/ui/header/useFormHeader";
import { useMenuItems } from "@/ui/header/useMenuItems";
import { Card } from "@/ui/lists/Card";
import { useAppAlert } from "@/ui/overlays/useAppAlert";
import { ScreenBody } from "@/ui/screen/ScreenBody";
import { useRouteParams } from "@/ui/screen/useRouteParams";
import { roundWhole } from "@/values/numbers";
import { CARBS_PERCENT_PRESETS } from "./activityInputs";
import { useActivityForm } from "./useActivityForm";

const MENU = {
  remove: { labelKey: "common.delete", Icon: Trash2, destructive: true },
} as const;

/** Corrects an activity: its name, what it burned, and how much of that was carbohydrate. */
export function AddActivityModal() {
  const { t } = useTranslation();
  const { alertMsg, showAlert, clearAlert } = useAppAlert();
  const form = useActivityForm({
    params: useRouteParams(),
    onInvalid: (errorKey) => showAlert(t(errorKey)),
  });
  const { carbsFromKcal, carbsGrams } = form.carbsPreview;
  useFormHeader({
    title: t("addActivity.editTitle"),
    helpKey: "addActivity",
    menuItems: useMenuItems(MENU, { remove: form.confirmDelete }),
  });

  return (
    <>
      <ScreenBody
        saving={form.isSaving}
        contentClassName="gap-4 p-5 pb-10"
        footerFollowsKeyboard
        footer={
          <FormActionBar
            mainLabel={t("addActivity.saveChanges")}
            onMain={form.save}
            mainLoading={form.isSaving}
            onBack={router.back}
            backAccessibilityLabel={t("common.cancel")}
          />
        }
      >
        <Card className="flex-row items-end gap-3">
          <View className="flex-1">
            <FormField
              label={t("addActivity.description")}
              placeholder={t("addActivity.descriptionPlaceholder")}
              value={form.description}
              onChangeText={form.setDescription}
            />
          </View>
          <View className="w-[34%]">
            <FormField
              label={t("addActivity.caloriesBurned")}
              placeholder="0"
              keyboardType="decimal-pad"
              value={form.kcal}
              onChangeText={form.setKcal}
            />
          </View>
        </Card>
        <AmountCard
          label={t("addActivity.carbsBurned")}
          value={form.carbsPercent}
          onChange={form.setCarbsPercent}
          unit="%"
          step={1}
          min={0}
          max={100}
          deltas={[-10, -5, 5, 10]}
          presets={CARBS_PERCENT_PRESETS}
          sliderTicks={[0, 25, 50, 75, 100]}
          sliderStep={1}
        />
        <View className="gap-1">
          {carbsGrams > 0 && (
            <Text className="text-sm font-semibold text-foreground">
              {t("addActivity.carbsBurnedPreview", {
                kcal: roundWhole(carbsFromKcal),
                grams: carbsGrams,
              })}
            </Text>
          )}
          <Text className="text-xs text-muted">{t("addActivity.carbsBurnedHint")}</Text>
        </View>
      </ScreenBody>
      <AddFormSheets
        screenKey="addActivity"
        fieldKeys={["description", "caloriesBurned", "carbsBurned"]}
        alertMsg={alertMsg}
        clearAlert={clearAlert}
      />
    </>
  );
}
