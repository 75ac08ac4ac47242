import { useState } from "react";
import { useTranslation } from "react-i18next";
import { View } from "react-native";
import { SYNC_CATEGORIES } from "@/records/dataCategories";
import { BackupCategoryModal } from "@/settings/data/BackupCategoryModal";
import { Button } from "@/ui/Button";
import { RowTitle } from "@/ui/lists/RowTitle";
import type { ShowAlert } from "@/ui/overlays/useAppAlert";
import { useAccountSync } from "./useAccountSync";

/** Sends all that the phone has once more. */
export function FullSync({ showAlert }: { showAlert: ShowAlert }) {
  const { t } = useTranslation();
  const { sync, isSyncing } = useAccountSync(showAlert);
  const [isChoosing, setIsChoosing] = useState(false);
  return (
    <View className="gap-3 p-4">
      <View>
        <RowTitle title={t("account.fullSyncLabel")} subtitle={t("account.fullSyncSubtitle")} />
      </View>
      <Button
        variant="secondary"
        size="md"
        label={t("account.fullSyncButton")}
        loading={isSyncing}
        onPress={() => setIsChoosing(true)}
      />
      <BackupCategoryModal
        visible={isChoosing}
        title={t("account.fullSyncPickerTitle")}
        categories={SYNC_CATEGORIES}
        confirmLabel={t("account.fullSyncConfirm")}
        onConfirm={(categories) => {
          setIsChoosing(false);
          sync(categories);
        }}
        onClose={() => setIsChoosing(false)}
      />
    </View>
  );
}
