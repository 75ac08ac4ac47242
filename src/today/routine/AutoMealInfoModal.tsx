import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import { localNumber } from "@/i18n/localNumber";
import type { EntryRow } from "@/records/rows.types";
import { Button } from "@/ui/Button";
import { FormActionBar } from "@/ui/forms/FormActionBar";
import { MutedText } from "@/ui/MutedText";
import { BottomSheet } from "@/ui/overlays/BottomSheet";
import { useHeld } from "@/ui/useHeld";
import { roundWhole } from "@/values/numbers";

interface AutoMealInfoModalProps {
  visible: boolean;
  /** Only today's entry still follows the profile. */
  isToday: boolean;
  entry: Pick<EntryRow, "kcal" | "protein_g" | "fat_g" | "carbs_g"> | null;
  onClose: () => void;
  onGoToProfile: () => void;
}

/** What the automatic entry for unlogged snacks is, and where to change it. */
export function AutoMealInfoModal(props: AutoMealInfoModalProps) {
  const { onClose, onGoToProfile } = props;
  const { t } = useTranslation();
  const visible = props.visible && props.entry !== null;
  const { entry, isToday } = useHeld(props, !visible);
  return (
    <BottomSheet
      visible={visible}
      title={t("autoMeal.title")}
      onClose={onClose}
      footer={
        isToday ? (
          <FormActionBar
            size="md"
            mainLabel={t("autoMeal.goToProfile")}
            onMain={onGoToProfile}
            onBack={onClose}
            backAccessibilityLabel={t("common.gotIt")}
          />
        ) : (
          <Button variant="ghost" label={t("common.gotIt")} onPress={onClose} />
        )
      }
    >
      <View className="gap-4">
        <MutedText>{t("autoMeal.explanation")}</MutedText>
        {entry && (
          <View className="flex-row flex-wrap justify-between gap-x-4 gap-y-2 px-2">
            <Amount value={String(roundWhole(entry.kcal))} label={t("addEntry.kcalUnit")} />
            <Amount value={localNumber(`${entry.protein_g} g`)} label={t("addEntry.proteinUnit")} />
            <Amount value={localNumber(`${entry.fat_g} g`)} label={t("addEntry.fatUnit")} />
            <Amount value={localNumber(`${entry.carbs_g} g`)} label={t("addEntry.carbsUnit")} />
          </View>
        )}
        <MutedText>{t(isToday ? "autoMeal.editHint" : "autoMeal.frozenHint")}</MutedText>
      </View>
    </BottomSheet>
  );
}

function Amount({ value, label }: { value: string; label: string }) {
  return (
    <View accessible className="items-center">
      <Text className="text-base font-semibold text-foreground">{value}</Text>
      <Text className="text-xs text-muted">{label}</Text>
    </View>
  );
}
