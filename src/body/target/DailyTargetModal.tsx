import { router, useNavigation } from "expo-router";
import Calculator from "lucide-react-native/icons/calculator";
import Trash2 from "lucide-react-native/icons/trash-2";
import Undo2 from "lucide-react-native/icons/undo-2";
import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import { FormActionBar } from "@/ui/forms/FormActionBar";
import { FormField } from "@/ui/forms/FormField";
import { useDelayedFocus } from "@/ui/forms/useDelayedFocus";
import { HeaderActionsRow } from "@/ui/header/HeaderActionsRow";
import { HeaderBackButton } from "@/ui/header/HeaderBackButton";
import { ScreenHeader } from "@/ui/header/ScreenHeader";
import { useHeaderMenu } from "@/ui/header/useHeaderMenu";
import { HelpButton } from "@/ui/help/HelpButton";
import { DropdownMenu } from "@/ui/overlays/DropdownMenu";
import { ScreenBody } from "@/ui/screen/ScreenBody";
import { useColors } from "@/ui/theme/theme";
import { DailyTargetMacroCard } from "./DailyTargetMacroCard";
import { DailyTargetSheets } from "./DailyTargetSheets";
import { useDailyTargetForm } from "./useDailyTargetForm";

/** Gives one day a target of its own, in place of the calculated one. */
export function DailyTargetModal() {
  const { t } = useTranslation();
  const form = useDailyTargetForm();
  const { tdee, macroCard, isSaving } = form;
  const kcalField = useDelayedFocus(350);
  useFormHeader(form);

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
            keyboardType="numeric"
            value={form.kcal}
            onChangeText={form.setKcal}
          />
          <Text className="text-xs leading-[18px] text-muted">
            {tdee ? (
              <>
                {t("dailyTarget.tdeeEstimate")}{" "}
                <Text className="font-semibold text-tint">{tdee}</Text> {t("dailyTarget.kcalUnit")}
              </>
            ) : (
              t("dailyTarget.completeProfile")
            )}
          </Text>
        </View>
        {macroCard && <DailyTargetMacroCard {...macroCard} />}
      </ScreenBody>
      <DailyTargetSheets alertMsg={form.alertMsg} clearAlert={form.clearAlert} />
    </>
  );
}

function useFormHeader({
  fillInComputed,
  restoreSaved,
  removeTarget,
}: ReturnType<typeof useDailyTargetForm>) {
  const { t } = useTranslation();
  const { sub } = useColors();
  const icon = { size: 18, color: sub };
  const items = [
    fillInComputed && {
      label: t("dailyTarget.reset"),
      icon: <Calculator {...icon} />,
      onPress: fillInComputed,
    },
    restoreSaved && {
      label: t("dailyTarget.restore"),
      icon: <Undo2 {...icon} />,
      onPress: restoreSaved,
    },
    removeTarget && {
      label: t("dailyTarget.useComputed"),
      icon: <Trash2 {...icon} />,
      onPress: removeTarget,
      separatorBefore: true,
    },
  ].filter((item) => item !== null);

  useHeaderMenu(useNavigation(), () => ({
    header: () => (
      <ScreenHeader
        title={t("dailyTarget.title")}
        left={<HeaderBackButton />}
        right={
          <HeaderActionsRow>
            <HelpButton sheetKey="dailyTarget" />
            {items.length > 0 && (
              <DropdownMenu items={items} accessibilityLabel={t("dailyTarget.moreActions")} />
            )}
          </HeaderActionsRow>
        }
      />
    ),
  }));
}
