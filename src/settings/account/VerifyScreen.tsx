import { router } from "expo-router";
import { useEffect, useState } from "react";
import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import { confirmVerification } from "@/cloud/account/accountCalls";
import { AppwriteAuthError } from "@/cloud/account/accountErrors";
import { setSession } from "@/cloud/account/session";
import { i18n } from "@/i18n/i18n";
import { useRouteParams } from "@/shell/useRouteParams";
import { Button } from "@/ui/Button";
import { ScreenBody } from "@/ui/screen/ScreenBody";

/** The link in the verification mail leads here. */
export function VerifyScreen() {
  const { t } = useTranslation();
  const { userId, secret } = useRouteParams();
  const [outcome, setOutcome] = useState<string | null>(null);
  useEffect(() => {
    verify(userId, secret).then(setOutcome);
  }, [userId, secret]);

  return (
    <ScreenBody contentClassName="grow justify-center gap-6 p-8">
      <Text accessibilityLiveRegion="polite" className="text-center text-base text-foreground">
        {outcome ?? t("auth.verifyPending")}
      </Text>
      {outcome !== null && (
        <View className="items-center">
          <Button label={t("common.gotIt")} onPress={() => router.dismissTo("/account")} />
        </View>
      )}
    </ScreenBody>
  );
}

/** Gives what to tell the user. */
async function verify(userId: string | undefined, secret: string | undefined): Promise<string> {
  if (!userId || !secret) return i18n.t("auth.verifyMissingParams");
  try {
    setSession(await confirmVerification({ userId, secret }));
    return i18n.t("auth.verifySuccess");
  } catch (error) {
    return error instanceof AppwriteAuthError ? error.message : i18n.t("auth.genericErrorMessage");
  }
}
