import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import { useAutoBackupStore } from "@/backup/useAutoBackupStore";
import { Button } from "@/ui/Button";
import { SegmentedControl } from "@/ui/forms/SegmentedControl";
import { SwitchRow } from "@/ui/forms/SwitchRow";
import { RowGroup } from "@/ui/lists/RowGroup";
import { ValueRow } from "@/ui/lists/ValueRow";
import { fmtFullDateTime, toLocale } from "@/values/dates";
import type { SettingsSection } from "../general/useGeneralSections";
import type { SettingsBackup } from "./useSettingsBackup";

const INTERVALS = [
  { value: "hourly", labelKey: "settings.autoBackupInterval.hourly" },
  { value: "daily", labelKey: "settings.autoBackupInterval.daily" },
  { value: "weekly", labelKey: "settings.autoBackupInterval.weekly" },
  { value: "monthly", labelKey: "settings.autoBackupInterval.monthly" },
] as const;

export function useDataSections(backup: SettingsBackup): SettingsSection[] {
  const { t } = useTranslation();
  return [
    {
      key: "backup",
      title: t("settings.sectionBackup"),
      content: <ManualBackup backup={backup} />,
    },
    {
      key: "autoBackup",
      title: t("settings.autoBackup"),
      content: <AutoBackupCard backup={backup} />,
    },
  ];
}

function ManualBackup({ backup }: { backup: SettingsBackup }) {
  const { t } = useTranslation();
  return (
    <View className="flex-row gap-3">
      <Button
        variant="secondary"
        size="md"
        className="flex-1"
        label={t("settings.exportData")}
        loading={backup.exporting}
        onPress={() => backup.setExportPickerVisible(true)}
      />
      <Button
        variant="secondary"
        size="md"
        className="flex-1"
        label={t("settings.importData")}
        loading={backup.importing}
        onPress={backup.handlePickImport}
      />
    </View>
  );
}

function AutoBackupCard({ backup }: { backup: SettingsBackup }) {
  const { t } = useTranslation();
  const { enabled, interval, categories, setEnabled, setInterval } = useAutoBackupStore();
  return (
    <RowGroup>
      <SwitchRow
        title={t("settings.autoBackupEnabled")}
        subtitle={t("settings.autoBackupSubtitle")}
        value={enabled}
        onValueChange={setEnabled}
      />
      {enabled && (
        <View className="p-4">
          <SegmentedControl options={INTERVALS} value={interval} onChange={setInterval} />
        </View>
      )}
      {enabled && (
        <ValueRow
          label={t("settings.autoBackupCategoriesLabel")}
          value={String(categories.length)}
          onPress={() => backup.setAutoBackupCategoryPickerVisible(true)}
        />
      )}
      {enabled && <LastBackup />}
      <ValueRow
        label={t("settings.autoBackupRestore")}
        onPress={backup.handleOpenAutoBackupRestore}
      />
    </RowGroup>
  );
}

function LastBackup() {
  const { t, i18n } = useTranslation();
  const lastBackupAt = useAutoBackupStore((state) => state.lastBackupAt);
  const date = lastBackupAt
    ? fmtFullDateTime(lastBackupAt, toLocale(i18n.language))
    : t("settings.autoBackupNever");
  return (
    <Text className="px-4 py-3 text-xs text-muted">
      {t("settings.autoBackupLastRun", { date })}
    </Text>
  );
}
