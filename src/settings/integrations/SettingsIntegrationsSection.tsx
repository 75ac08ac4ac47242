import { router } from "expo-router";
import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import { intervalsAddress } from "@/training/intervals/api/intervalsAddress";
import { Button } from "@/ui/Button";
import { FormField } from "@/ui/forms/FormField";
import { Card } from "@/ui/lists/Card";
import { RowCard } from "@/ui/lists/RowCard";
import { TextLink } from "@/ui/TextLink";
import type { IntervalsIcuSettings } from "./useIntervalsIcuSettings";

export function SettingsIntegrationsSection({ intervals }: { intervals: IntervalsIcuSettings }) {
  const { t } = useTranslation();
  return (
    <View className="gap-3">
      <RowCard chevron shadow="card" className="" onPress={() => router.push("/ai-providers")}>
        <Text className="text-[15px] text-foreground">{t("settings.aiProviders")}</Text>
      </RowCard>
      <IntervalsCard {...intervals} />
    </View>
  );
}

function IntervalsCard({
  intervalsApiKey,
  setIntervalsApiKey,
  intervalsAthleteId,
  setIntervalsAthleteId,
  intervalsSaving,
  intervalsConnected,
  handleSaveIntervals,
  handleDisconnectIntervals,
}: IntervalsIcuSettings) {
  const { t } = useTranslation();
  const input = {
    editable: !intervalsConnected && !intervalsSaving,
    autoCapitalize: "none",
    autoCorrect: false,
  } as const;
  return (
    <Card className="gap-4">
      <View className="flex-row flex-wrap items-center justify-between gap-x-3">
        <Text className="text-[15px] font-semibold leading-5 text-foreground">
          {t("settings.intervalsIcu")}
        </Text>
        <Text className={`text-[13px] ${intervalsConnected ? "text-success" : "text-muted"}`}>
          {t(
            intervalsConnected
              ? "settings.intervalsIcuConnected"
              : "settings.intervalsIcuNotConnected",
          )}
        </Text>
      </View>
      <FormField
        label={t("settings.intervalsIcuApiKey")}
        placeholder={t("settings.intervalsIcuApiKeyPlaceholder")}
        value={intervalsApiKey}
        onChangeText={setIntervalsApiKey}
        secureTextEntry
        {...input}
      />
      <FormField
        label={t("settings.intervalsIcuAthleteId")}
        placeholder="i123456"
        value={intervalsAthleteId}
        onChangeText={setIntervalsAthleteId}
        {...input}
      />
      {intervalsConnected ? (
        <Button
          variant="destructive"
          size="sm"
          className="self-start"
          label={t("settings.intervalsIcuDisconnect")}
          onPress={handleDisconnectIntervals}
        />
      ) : (
        <>
          <Button
            label={t("settings.intervalsIcuSave")}
            loading={intervalsSaving}
            onPress={() => handleSaveIntervals()}
          />
          <TextLink tone="tint" textClassName="text-[13px]" url={intervalsAddress("settings")}>
            {t("settings.intervalsIcuLink")}
          </TextLink>
        </>
      )}
    </Card>
  );
}
