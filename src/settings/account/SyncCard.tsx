import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import { useSyncStore } from "@/cloud/sync/useSyncStore";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/lists/Card";
import type { ShowAlert } from "@/ui/overlays/useAppAlert";
import { fmtFullDateTime, toLocale } from "@/values/dates";
import { useAccountSync } from "./useAccountSync";

export function SyncCard({ showAlert }: { showAlert: ShowAlert }) {
  const { t, i18n } = useTranslation();
  const lastSyncedAt = useSyncStore((state) => state.lastSyncedAt);
  const { sync, isSyncing } = useAccountSync(showAlert);
  return (
    <Card className="gap-3">
      <View className="flex-row flex-wrap items-center justify-between gap-x-3">
        <Text className="text-[15px] font-semibold leading-5 text-foreground">
          {t("settings.syncWithCloud")}
        </Text>
        <Text className="text-[13px] text-success">{t("settings.syncConnected")}</Text>
      </View>
      <Button label={t("settings.syncNow")} loading={isSyncing} onPress={() => sync()} />
      <Text className="text-xs text-muted">
        {lastSyncedAt
          ? t("profile.lastSynced", {
              date: fmtFullDateTime(lastSyncedAt, toLocale(i18n.language)),
            })
          : t("profile.notSynced")}
      </Text>
    </Card>
  );
}
