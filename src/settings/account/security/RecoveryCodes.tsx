import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import { Button } from "@/ui/Button";

export function RecoveryCodes({ codes, onDone }: { codes: readonly string[]; onDone: () => void }) {
  const { t } = useTranslation();
  return (
    <>
      <View className="gap-1">
        <Text
          accessibilityRole="header"
          className="text-[15px] font-semibold leading-5 text-foreground"
        >
          {t("account.recoveryCodesTitle")}
        </Text>
        <Text className="text-[13px] leading-[18px] text-muted">
          {t("account.recoveryCodesBody")}
        </Text>
      </View>
      {/* One text, so that all can be copied at once. */}
      <Text selectable className="text-center text-base leading-7 text-foreground">
        {codes.join("\n")}
      </Text>
      <Button label={t("account.recoveryCodesDone")} onPress={onDone} />
    </>
  );
}
