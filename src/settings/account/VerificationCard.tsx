import { useTranslation } from "react-i18next";
import { Text } from "react-native";
import { AppwriteAuthError } from "@/cloud/account/accountErrors";
import { useAuth } from "@/cloud/account/useAuth";
import { Button } from "@/ui/Button";
import { useSaveGuard } from "@/ui/forms/useSaveGuard";
import { Card } from "@/ui/lists/Card";
import type { ShowAlert } from "@/ui/overlays/useAppAlert";

/** Stands in the place of the sync until the account's address is verified. */
export function VerificationCard({ showAlert }: { showAlert: ShowAlert }) {
  const { t } = useTranslation();
  const { refetchSession, resendVerification } = useAuth();

  const { save: recheck, isSaving: isRechecking } = useSaveGuard(async () => {
    const user = await refetchSession();
    // Without a user the session has ended, as the screen says.
    if (user?.emailVerification === false) {
      showAlert(t("settings.verifyStillUnverified"), t("settings.verifyEmailRequired"));
    }
    return false;
  });

  const { save: resend, isSaving: isResending } = useSaveGuard(async () => {
    try {
      await resendVerification();
      showAlert(t("settings.verifyEmailSentMessage"), t("settings.verifyEmailSentTitle"));
    } catch (error) {
      const message = error instanceof AppwriteAuthError && error.message;
      showAlert(message || t("settings.verifyEmailErrorMessage"), t("settings.verifyEmailError"));
    }
    return false;
  });

  return (
    <Card className="gap-3">
      <Text className="text-sm leading-5 text-foreground">{t("settings.verifyEmailRequired")}</Text>
      <Button
        label={t("settings.verifyEmailRecheck")}
        loading={isRechecking}
        onPress={() => recheck()}
      />
      <Button
        variant="secondary"
        label={t("settings.verifyEmailResend")}
        loading={isResending}
        onPress={() => resend()}
      />
    </Card>
  );
}
