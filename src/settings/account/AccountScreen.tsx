import { router } from "expo-router";
import { useFocusEffect } from "expo-router/react-navigation";
import { useCallback } from "react";
import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import type { AccountUser } from "@/cloud/account/accountCalls";
import { mayBeSignedIn } from "@/cloud/account/session";
import { useAuth } from "@/cloud/account/useAuth";
import { isServiceSetUp } from "@/cloud/appwrite";
import { Button } from "@/ui/Button";
import { useSaveGuard } from "@/ui/forms/useSaveGuard";
import { Card } from "@/ui/lists/Card";
import { SectionHeader } from "@/ui/lists/SectionHeader";
import { AppAlert } from "@/ui/overlays/AppAlert";
import { confirm } from "@/ui/overlays/confirm";
import { type ShowAlert, useAppAlert } from "@/ui/overlays/useAppAlert";
import { ScreenBody } from "@/ui/screen/ScreenBody";
import { useHeld } from "@/ui/useHeld";
import { AccountDetails } from "./AccountDetails";
import { NoAccountService } from "./NoAccountService";
import { SyncCard } from "./SyncCard";
import { SecurityCard } from "./security/SecurityCard";
import { VerificationCard } from "./VerificationCard";

export function AccountScreen() {
  return isServiceSetUp() ? <Account /> : <NoAccountService />;
}

function Account() {
  const { alert, showAlert, clearAlert } = useAppAlert();
  const { user, refetchSession } = useAuth();
  const { logOut, isLoggingOut } = useLogOut(showAlert);
  // The screen closes as it was.
  const shownUser = useHeld(user, isLoggingOut);

  // The address may have been verified elsewhere, and the session may have been ended.
  useFocusEffect(useCallback(() => void (mayBeSignedIn() && refetchSession()), [refetchSession]));

  return (
    <>
      <ScreenBody saving={isLoggingOut}>
        {shownUser ? (
          <SignedIn
            user={shownUser}
            showAlert={showAlert}
            logOut={logOut}
            isLoggingOut={isLoggingOut}
          />
        ) : (
          <SignedOut />
        )}
      </ScreenBody>
      <AppAlert {...alert} onClose={clearAlert} />
    </>
  );
}

function SignedOut() {
  const { t } = useTranslation();
  return (
    <Card className="gap-3">
      <Text className="text-xs text-muted">{t("settings.syncRequiresAccount")}</Text>
      <Button label={t("settings.syncWithCloud")} onPress={() => router.push("/auth")} />
    </Card>
  );
}

interface SignedInProps {
  user: AccountUser;
  showAlert: ShowAlert;
  logOut: () => void;
  isLoggingOut: boolean;
}

function SignedIn({ user, showAlert, logOut, isLoggingOut }: SignedInProps) {
  const { t } = useTranslation();
  return (
    <View className="gap-6">
      {user.emailVerification ? (
        <SyncCard showAlert={showAlert} />
      ) : (
        <VerificationCard showAlert={showAlert} />
      )}
      <View>
        <SectionHeader uppercase label={t("account.sectionDetails")} />
        <AccountDetails user={user} showAlert={showAlert} />
      </View>
      <View>
        <SectionHeader uppercase label={t("account.sectionSecurity")} />
        <SecurityCard email={user.email} showAlert={showAlert} />
      </View>
      <View>
        <SectionHeader uppercase label={t("account.sectionDanger")} />
        <Button
          variant="destructive"
          label={t("account.logoutButton")}
          loading={isLoggingOut}
          onPress={logOut}
        />
      </View>
    </View>
  );
}

function useLogOut(showAlert: ShowAlert) {
  const { t } = useTranslation();
  const { logout } = useAuth();
  const { save, isSaving } = useSaveGuard(async () => {
    try {
      await logout();
      return router.back;
    } catch {
      showAlert(t("settings.logoutErrorMessage"), t("settings.logoutErrorTitle"));
      return false;
    }
  });
  const logOut = async () => {
    const isConfirmed = await confirm({
      title: t("settings.logoutConfirmTitle"),
      message: t("settings.logoutConfirmMessage"),
      confirmLabel: t("settings.logoutConfirmButton"),
    });
    if (isConfirmed) await save();
  };
  return { logOut, isLoggingOut: isSaving };
}
