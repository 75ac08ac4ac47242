import { router } from "expo-router";
import Calculator from "lucide-react-native/icons/calculator";
import Trash2 from "lucide-react-native/icons/trash-2";
import Undo2 from "lucide-react-native/icons/undo-2";
import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import { FormActionBar } from "@/ui/forms/FormActionBar";
import { FormField } from "@/ui/forms/FormField";
import { useDelayedFocus } from "@/ui/forms/useDelayedFocus";
import { useFormHeader } from "@/ui/header/useFormHeader";
import { useMenuItems } from "@/ui/header/useMenuItems";
import { MutedText } from "@/ui/MutedText";
import { ScreenBody } from "@/ui/screen/ScreenBody";
import { DailyTargetMacroCard } from "./DailyTargetMacroCard";
import { DailyTargetSheets } from "./DailyTargetSheets";
import { useDailyTargetForm } from "./useDailyTargetForm";

/** Where the form can go back to. */
const MENU = {
  reset: { labelKey: "dailyTarget.reset", Icon: Calculator },
  restore: { labelKey: "dailyTarget.restore", Icon: Undo2 },
  useComputed: { labelKey: "dailyTarget.useComputed", Icon: Trash2, separatorBefore: true },
} as const;

/** Gives one day a target of its own, in place of the calculated one. */
export function DailyTargetModal() {
  const { t } = useTranslation();
  const form = useDailyTargetForm();
  const { tdee, macroCard, isSaving } = form;
  const kcalField = useDelayedFocus(350);
  useFormHeader({
    title: t("dailyTarget.title"),
    helpKey: "dailyTarget",
    menuItems: useMenuItems(MENU, form.actions),
  });

  return (
    <>
      <ScreenBody
        saving={isSaving}
        contentClassName="gap-6 p-5 pb-10"
        footerFollowsKeyboard
        footer={
          <FormActionBar
            mainLabel={t("dailyTarget.saveTarget")}
            onMain={form.save}
            mainLoading={isSaving}
            onBack={router.back}
            backAccessibilityLabel={t("common.cancel")}
          />
        }
      >
        <View className="gap-2">
          <FormField
            ref={kcalField}
            label={t("dailyTarget.totalCalories")}
            placeholder={t("dailyTarget.placeholder")}
            keyboardType="decimal-pad"
            value={form.kcal}
            onChangeText={form.setKcal}
          />
          <MutedText size="fine">
            {tdee ? (
              <>
                {t("dailyTarget.tdeeEstimate")}{" "}
                <Text className="font-semibold text-tint">{tdee}</Text> {t("dailyTarget.kcalUnit")}
              </>
            ) : (
              t("dailyTarget.completeProfile")
            )}
          </MutedText>
        </View>
        {macroCard && <DailyTargetMacroCard {...macroCard} />}
      </ScreenBody>
      <DailyTargetSheets alertMsg={form.alertMsg} clearAlert={form.clearAlert} />
    </>
  );
}
