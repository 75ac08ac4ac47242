import { router } from "expo-router";
import { useEffect, useState } from "react";
import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import { confirmVerification } from "@/cloud/account/accountCalls";
import { AppwriteAuthError } from "@/cloud/account/accountErrors";
import { useAuth } from "@/cloud/account/useAuth";
import { i18n } from "@/i18n/i18n";
import { Button } from "@/ui/Button";
import { ScreenBody } from "@/ui/screen/ScreenBody";
import { useRouteParams } from "@/ui/screen/useRouteParams";

interface Outcome {
  message: string;
  /** The address is verified, but its owner isn't signed in here. */
  needsLogin?: boolean;
}

/** The link in the verification mail leads here. */
export function VerifyScreen() {
  const { t } = useTranslation();
  const { userId, secret } = useRouteParams();
  const { refetchSession } = useAuth();
  const [outcome, setOutcome] = useState<Outcome | null>(null);
  useEffect(() => {
    verify({ userId, secret }, refetchSession).then(setOutcome);
  }, [userId, secret, refetchSession]);

  return (
    <ScreenBody contentClassName="grow justify-center gap-6 p-8">
      <Text accessibilityLiveRegion="polite" className="text-center text-base text-foreground">
        {outcome?.message ?? t("auth.verifyPending")}
      </Text>
      {outcome && (
        <View className="items-center">
          <Button
            label={t(outcome.needsLogin ? "auth.loginButton" : "common.gotIt")}
            onPress={() => {
              router.dismissTo("/account");
              if (outcome.needsLogin) router.push("/auth");
            }}
          />
        </View>
      )}
    </ScreenBody>
  );
}

async function verify(
  { userId, secret }: { userId?: string; secret?: string },
  refetchSession: () => Promise<{ $id: string } | null>,
): Promise<Outcome> {
  if (!userId || !secret) return { message: i18n.t("auth.verifyMissingParams") };
  try {
    await confirmVerification({ userId, secret });
  } catch (error) {
    const isKnown = error instanceof AppwriteAuthError;
    return { message: isKnown ? error.message : i18n.t("auth.genericErrorMessage") };
  }
  const user = await refetchSession();
  return user?.$id === userId
    ? { message: i18n.t("auth.verifySuccess") }
    : { message: i18n.t("auth.verifySuccessSignedOut"), needsLogin: true };
}
