import { useState } from "react";
import { useTranslation } from "react-i18next";
import { Pressable, Text, View } from "react-native";
import type { AutoBackup } from "@/backup/autoBackupFiles";
import { Button } from "@/ui/Button";
import { RowGroup } from "@/ui/lists/RowGroup";
import { MutedText } from "@/ui/MutedText";
import { BottomSheet } from "@/ui/overlays/BottomSheet";
import { startingAfresh } from "@/ui/overlays/startingAfresh";
import { useColors } from "@/ui/theme/theme";
import { fmtFullDateTime, toLocale } from "@/values/dates";

interface AutoBackupRestoreModalProps {
  visible: boolean;
  /** Newest first. */
  backups: readonly AutoBackup[];
  confirmLabel: string;
  onConfirm: (backup: AutoBackup) => void;
  onClose: () => void;
}

/** Lets the user choose one of the automatic backups. */
export const AutoBackupRestoreModal = startingAfresh(function AutoBackupRestoreModal({
  visible,
  backups,
  confirmLabel,
  onConfirm,
  onClose,
}: AutoBackupRestoreModalProps) {
  const { t, i18n } = useTranslation();
  const [selected, setSelected] = useState(backups[0]);
  return (
    <BottomSheet
      visible={visible}
      title={t("settings.selectAutoBackupRestoreTitle")}
      onClose={onClose}
      footer={
        <Button
          label={confirmLabel}
          disabled={!selected}
          onPress={() => visible && selected && onConfirm(selected)}
        />
      }
    >
      {backups.length === 0 ? (
        <MutedText className="py-6 text-center">{t("settings.autoBackupRestoreEmpty")}</MutedText>
      ) : (
        <View role="radiogroup">
          <RowGroup>
            {backups.map((choice) => (
              <BackupRow
                key={choice.name}
                label={fmtFullDateTime(choice.exportedAt, toLocale(i18n.language))}
                isSelected={choice === selected}
                onPress={() => setSelected(choice)}
              />
            ))}
          </RowGroup>
        </View>
      )}
    </BottomSheet>
  );
});

interface BackupRowProps {
  label: string;
  isSelected: boolean;
  onPress: () => void;
}

function BackupRow({ label, isSelected, onPress }: BackupRowProps) {
  const { tabTint, divider } = useColors();
  return (
    <Pressable
      role="radio"
      aria-checked={isSelected}
      onPress={onPress}
      className="min-h-12 flex-row items-center gap-3 p-4 active:opacity-70"
    >
      <Text className="flex-1 text-[15px] leading-5 text-foreground">{label}</Text>
      <View
        className="h-5 w-5 rounded-full border-2"
        style={{
          borderColor: isSelected ? tabTint : divider,
          backgroundColor: isSelected ? tabTint : "transparent",
        }}
      />
    </Pressable>
  );
}
