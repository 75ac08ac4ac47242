import { type Href, router } from "expo-router";
import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import { HintSheetFooter } from "@/ui/help/HintSheetFooter";
import { HINT_IDS } from "@/ui/help/hints";
import { MutedText } from "@/ui/MutedText";
import { BottomSheet } from "@/ui/overlays/BottomSheet";
import { TextLink } from "@/ui/TextLink";
import { useWelcomeSheetStore } from "./openWelcomeIfNeeded";

const SECTIONS = [
  "profile",
  "offline",
  "account",
  "intervals",
  "ai",
  "barcode",
  "simulation",
  "planning",
  "events",
] as const;

export function WelcomeSheet() {
  const { t } = useTranslation();
  const { visible, close } = useWelcomeSheetStore();
  const leaveFor = (route: Href) => {
    close();
    router.push(route);
  };

  return (
    <BottomSheet
      visible={visible}
      title={t("welcome.title")}
      onClose={close}
      footer={
        <HintSheetFooter hintId={HINT_IDS.welcome} onClose={close}>
          <View className="flex-row flex-wrap justify-between gap-x-4 gap-y-2">
            <TextLink onPress={() => leaveFor("/profile")}>{t("welcome.openProfile")}</TextLink>
            <TextLink onPress={() => leaveFor("/settings")}>{t("welcome.openSettings")}</TextLink>
          </View>
        </HintSheetFooter>
      }
    >
      <Text className="mb-4 text-sm text-foreground">{t("welcome.intro")}</Text>
      {SECTIONS.map((section) => (
        <View key={section} className="mb-3.5">
          <Text className="text-sm font-bold text-foreground">
            {t(`welcome.sections.${section}.title`)}
          </Text>
          <MutedText size="small">{t(`welcome.sections.${section}.body`)}</MutedText>
        </View>
      ))}
    </BottomSheet>
  );
}
