import { router } from "expo-router";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { type AutoBackup, listAutoBackups, readAutoBackup } from "@/backup/autoBackupFiles";
import { type BackupFile, presentCategories } from "@/backup/backupFile";
import { exportBackup } from "@/backup/exportBackup";
import { pickBackupFile } from "@/backup/pickBackupFile";
import { ImportError } from "@/db/allData/importAllData";
import { changeLanguage } from "@/i18n/i18n";
import { getAccountId } from "@/platform/accountId";
import type { Database } from "@/platform/database/database.types";
import { logFailure } from "@/platform/logFailure";
import type { DataCategory } from "@/records/dataCategories";
import { useSaveGuard } from "@/ui/forms/useSaveGuard";
import { confirm } from "@/ui/overlays/confirm";
import { showToast } from "@/ui/overlays/ToastHost";
import { applyBackup } from "./applyBackup";

interface SettingsBackupOptions {
  db: Database;
  showAlert: (message: string, title?: string) => void;
}

/** A backup of which the user is about to choose parts. */
interface PendingImport {
  backup: BackupFile;
  available: DataCategory[];
}

export type SettingsBackup = ReturnType<typeof useSettingsBackup>;

/** Writes and restores backups, and knows which of their sheets is open. */
export function useSettingsBackup({ db, showAlert }: SettingsBackupOptions) {
  const { t } = useTranslation();
  const [exportPickerVisible, setExportPickerVisible] = useState(false);
  const [autoBackupCategoryPickerVisible, setAutoBackupCategoryPickerVisible] = useState(false);
  const [autoBackupRestoreVisible, setAutoBackupRestoreVisible] = useState(false);
  const [autoBackupRestoreList, setAutoBackupRestoreList] = useState<AutoBackup[]>([]);
  const [importPicker, setImportPicker] = useState<PendingImport | null>(null);

  const { save: handleExportCategoriesConfirmed, isSaving: exporting } = useSaveGuard(
    async (categories: readonly DataCategory[]) => {
      setExportPickerVisible(false);
      try {
        await exportBackup(db, categories);
      } catch (error) {
        logFailure("Export")(error);
        showAlert(t("settings.exportErrorMessage"), t("settings.exportErrorTitle"));
      }
      return false;
    },
  );

  const { save: offerImport, isSaving: isPicking } = useSaveGuard(
    async (read: () => Promise<BackupFile | null>) => {
      try {
        const backup = await read();
        if (backup) setImportPicker({ backup, available: presentCategories(backup) });
      } catch (error) {
        logFailure("Picking a backup")(error);
        showAlert(t("settings.importErrorMessage"), t("settings.importErrorTitle"));
      }
      return false;
    },
  );

  const { save: handleOpenAutoBackupRestore, isSaving: isListing } = useSaveGuard(async () => {
    setAutoBackupRestoreList(await listAutoBackups());
    setAutoBackupRestoreVisible(true);
    return false;
  });

  const { save: restore, isSaving: isRestoring } = useSaveGuard(
    async (backup: BackupFile, categories: readonly DataCategory[]) => {
      try {
        const { language } = await applyBackup(db, backup, categories, getAccountId());
        if (language) await changeLanguage(language).catch(logFailure("Changing the language"));
        return router.back;
      } catch (error) {
        logFailure("Restoring a backup")(error);
        // The user may have left the settings meanwhile, and an alert with them.
        showToast(
          error instanceof ImportError
            ? t("settings.partNotRestored", { part: t(`settings.category.${error.category}`) })
            : t("settings.dataUnchanged"),
        );
        return false;
      }
    },
  );

  return {
    exporting,
    importing: isPicking || isListing || isRestoring,
    isRestoring,
    exportPickerVisible,
    setExportPickerVisible,
    handleExportCategoriesConfirmed,
    autoBackupCategoryPickerVisible,
    setAutoBackupCategoryPickerVisible,
    importPicker,
    setImportPicker,
    handlePickImport: () => offerImport(pickBackupFile),
    handleImportCategoriesConfirmed: async (categories: readonly DataCategory[]) => {
      if (!importPicker) return;
      setImportPicker(null);
      const isConfirmed = await confirm({
        title: t("settings.importConfirmTitle"),
        message: t("settings.importConfirmMessage"),
        confirmLabel: t("settings.importConfirmButton"),
      });
      if (isConfirmed) await restore(importPicker.backup, categories);
    },
    autoBackupRestoreVisible,
    setAutoBackupRestoreVisible,
    autoBackupRestoreList,
    handleOpenAutoBackupRestore,
    handleAutoBackupRestoreSelected: ({ name }: AutoBackup) => {
      setAutoBackupRestoreVisible(false);
      return offerImport(() => readAutoBackup(name));
    },
  };
}
