import { Fragment } from "react";
import { useTranslation } from "react-i18next";
import { View } from "react-native";
import { calcDailyTargets, type DayTargetOptions } from "@/diet/targets/calcDailyTargets";
import type { Profile } from "@/records/profile";
import { MACROS } from "@/ui/amounts/macroList";
import { Button } from "@/ui/Button";
import { Divider } from "@/ui/lists/Divider";
import { MutedText } from "@/ui/MutedText";
import { BottomSheet } from "@/ui/overlays/BottomSheet";
import { useHeld } from "@/ui/useHeld";
import { MacroFormulaSection } from "./MacroFormulaSection";

interface MacrosInfoModalProps
  extends Pick<
    DayTargetOptions,
    "carbsBaseOverrideG" | "fiberOverrideG" | "proteinFloorG" | "deficitKcal"
  > {
  visible: boolean;
  profile: Profile;
  burnedKcal?: number;
  burnedCarbs?: number;
  onClose: () => void;
}

/** How the day's macro targets are worked out, without what the user set for that day alone. */
export function MacrosInfoModal(props: MacrosInfoModalProps) {
  const { visible, onClose } = props;
  const { t } = useTranslation();
  const shown = useHeld(props, !visible);
  return (
    <BottomSheet
      visible={visible}
      title={t("today.macros")}
      onClose={onClose}
      footer={<Button size="md" label={t("common.gotIt")} onPress={onClose} />}
    >
      <Formulas {...shown} />
    </BottomSheet>
  );
}

function Formulas({
  profile,
  burnedKcal = 0,
  burnedCarbs = 0,
  carbsBaseOverrideG,
  fiberOverrideG,
  proteinFloorG,
  deficitKcal,
}: MacrosInfoModalProps) {
  const { t } = useTranslation();
  const targets = calcDailyTargets(profile, {
    extraKcal: burnedKcal,
    extraCarbsG: burnedCarbs,
    carbsBaseOverrideG,
    fiberOverrideG,
    proteinFloorG,
    deficitKcal,
  });
  return (
    <View className="gap-4">
      <MutedText>{t("today.macrosInfoIntro")}</MutedText>
      {MACROS.map(({ key }, index) => (
        <Fragment key={key}>
          {index > 0 && <Divider />}
          <MacroFormulaSection
            {...targets}
            metric={key}
            profile={profile}
            burnedCarbs={burnedCarbs}
            proteinFloorG={proteinFloorG}
          />
        </Fragment>
      ))}
      <MutedText size="fine">{t("profile.estimatesDisclaimer")}</MutedText>
    </View>
  );
}
