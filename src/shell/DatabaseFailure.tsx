import * as SplashScreen from "expo-splash-screen";
import { useEffect } from "react";
import { Text, View } from "react-native";
import { i18n, resolveDeviceLanguage } from "@/i18n/i18n";
import { DatabaseInUseError } from "@/platform/database/DatabaseInUseError";
import { Button } from "@/ui/Button";

interface DatabaseFailureProps {
  error: unknown;
  retry: () => void;
}

/** In the device's language: the user's own is in the database. */
export function DatabaseFailure({ error, retry }: DatabaseFailureProps) {
  const t = i18n.getFixedT(resolveDeviceLanguage());
  useEffect(SplashScreen.hide, []);
  return (
    <View className="flex-1 items-center justify-center gap-6 bg-background px-8">
      <Text className="text-center text-base text-foreground" accessibilityRole="alert">
        {t(error instanceof DatabaseInUseError ? "common.secondTab" : "common.databaseFailed")}
      </Text>
      <Button label={t("common.tryAgain")} onPress={retry} />
    </View>
  );
}
