import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import { SystemFoodsSource } from "@/food/library/SystemFoodsSource";
import { appInfo } from "@/platform/appInfo";
import { links } from "@/platform/links";
import { checkForUpdateNow } from "@/shell/updates/usePlayInAppUpdate";
import { intervalsAddress } from "@/training/intervals/api/intervalsAddress";
import { Button } from "@/ui/Button";
import { useSaveGuard } from "@/ui/forms/useSaveGuard";
import { buildFeedbackMailto } from "@/ui/header/feedbackMail";
import { Card } from "@/ui/lists/Card";
import { RowGroup } from "@/ui/lists/RowGroup";
import { ValueRow } from "@/ui/lists/ValueRow";
import { MutedText } from "@/ui/MutedText";
import { ScreenBody } from "@/ui/screen/ScreenBody";

export function AboutScreen() {
  const { t } = useTranslation();
  return (
    <ScreenBody contentClassName="gap-4 p-5 pb-10">
      <View className="gap-2">
        <Text accessibilityRole="header" className="text-3xl font-bold text-foreground">
          Fenmora
        </Text>
        <MutedText>{t("about.description")}</MutedText>
      </View>
      <VersionCard />
      <RowGroup>
        <ValueRow label="intervals.icu" onPress={() => links.open(intervalsAddress("home"))} />
        <ValueRow label={t("about.feedback")} onPress={() => links.open(buildFeedbackMailto())} />
      </RowGroup>
      <Card>
        <SystemFoodsSource />
      </Card>
    </ScreenBody>
  );
}

function VersionCard() {
  const { t } = useTranslation();
  const { nativeVersion, nativeBuild } = appInfo;
  const { save: check, isSaving: isChecking } = useSaveGuard(async () => {
    await checkForUpdateNow();
    return false;
  });

  return (
    <RowGroup>
      <View accessible className="flex-row justify-between gap-4 p-4">
        <Text className="text-[15px] leading-5 text-foreground">{t("settings.version")}</Text>
        <MutedText>
          {nativeVersion ?? "—"} ({nativeBuild ?? "—"})
        </MutedText>
      </View>
      <View className="p-4">
        <Button
          variant="secondary"
          size="md"
          label={t("playUpdate.check")}
          loading={isChecking}
          onPress={check}
        />
      </View>
    </RowGroup>
  );
}
