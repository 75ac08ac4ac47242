import { useTranslation } from "react-i18next";
import { useAutoBackupStore } from "@/backup/useAutoBackupStore";
import { BACKUP_CATEGORIES } from "@/records/dataCategories";
import { useLastGiven } from "@/ui/useLastGiven";
import { AutoBackupRestoreModal } from "./AutoBackupRestoreModal";
import { BackupCategoryModal } from "./BackupCategoryModal";
import type { SettingsBackup } from "./useSettingsBackup";

/** In which the user chooses what to back up, and what to restore. */
export function BackupSheets({ backup }: { backup: SettingsBackup }) {
  const { t } = useTranslation();
  const { categories, setCategories } = useAutoBackupStore();
  const pendingImport = useLastGiven(backup.importPicker);
  const closeCategories = () => backup.setAutoBackupCategoryPickerVisible(false);
  return (
    <>
      <AutoBackupRestoreModal
        visible={backup.autoBackupRestoreVisible}
        backups={backup.autoBackupRestoreList}
        confirmLabel={t("common.restore")}
        onConfirm={backup.handleAutoBackupRestoreSelected}
        onClose={() => backup.setAutoBackupRestoreVisible(false)}
      />
      <BackupCategoryModal
        visible={backup.exportPickerVisible}
        title={t("settings.selectExportTitle")}
        categories={BACKUP_CATEGORIES}
        confirmLabel={t("settings.exportData")}
        onConfirm={backup.handleExportCategoriesConfirmed}
        onClose={() => backup.setExportPickerVisible(false)}
      />
      <BackupCategoryModal
        visible={backup.autoBackupCategoryPickerVisible}
        title={t("settings.selectAutoBackupCategoriesTitle")}
        categories={BACKUP_CATEGORIES}
        initialSelected={categories}
        confirmLabel={t("common.save")}
        onConfirm={(chosen) => {
          setCategories(chosen);
          closeCategories();
        }}
        onClose={closeCategories}
      />
      <BackupCategoryModal
        visible={backup.importPicker !== null}
        title={t("settings.selectImportTitle")}
        categories={pendingImport?.available ?? []}
        confirmLabel={t("settings.importData")}
        onConfirm={backup.handleImportCategoriesConfirmed}
        onClose={() => backup.setImportPicker(null)}
      />
    </>
  );
}
