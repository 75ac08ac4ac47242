import { useEffect, useState } from "react";
import { useTranslation } from "react-i18next";
import { View } from "react-native";
import {
  disableBiometricLogin,
  enableBiometricLogin,
  isBiometricLoginEnabled,
} from "@/cloud/account/biometricLogin";
import { logFailure } from "@/platform/logFailure";
import { Button } from "@/ui/Button";
import { FormField } from "@/ui/forms/FormField";
import { SwitchRow } from "@/ui/forms/SwitchRow";
import { useRunGuard } from "@/ui/forms/useRunGuard";
import type { Leave } from "@/ui/forms/useSaveGuard";
import { confirm } from "@/ui/overlays/confirm";
import type { ShowAlert } from "@/ui/overlays/useAppAlert";

interface BiometricLoginProps {
  email: string;
  showAlert: ShowAlert;
}

/** Keeps the account's password behind the fingerprint, for the next log-in. */
export function BiometricLogin({ email, showAlert }: BiometricLoginProps) {
  const { t } = useTranslation();
  const { run, isSaving } = useRunGuard();
  const [isEnabled, setIsEnabled] = useState(false);
  const [isFormShown, setIsFormShown] = useState(false);
  const [password, setPassword] = useState("");
  useEffect(() => {
    isBiometricLoginEnabled().then(setIsEnabled, logFailure("Looking for a biometric login"));
  }, []);

  const closeForm = () => {
    setIsFormShown(false);
    setPassword("");
  };

  async function enable(): Promise<Leave> {
    if (!password.trim()) {
      const title = t("account.biometricPasswordRequiredTitle");
      showAlert(t("account.biometricPasswordRequiredMessage"), title);
      return false;
    }
    try {
      const prompt = t("account.biometricAuthenticationPrompt");
      await enableBiometricLogin({ email, password }, prompt);
      setIsEnabled(true);
      closeForm();
    } catch {
      showAlert(t("account.biometricEnableErrorMessage"), t("account.biometricEnableErrorTitle"));
    }
    return false;
  }

  async function handleDisableBiometric() {
    const isConfirmed = await confirm({
      title: t("account.biometricConfirmDisableTitle"),
      message: t("account.biometricConfirmDisableMessage"),
      confirmLabel: t("account.biometricConfirmDisableButton"),
    });
    if (!isConfirmed) return;
    await run(async () => {
      try {
        await disableBiometricLogin();
        setIsEnabled(false);
        closeForm();
      } catch {
        const title = t("account.biometricDisableErrorTitle");
        showAlert(t("account.biometricDisableErrorMessage"), title);
      }
      return false;
    });
  }

  return (
    <View>
      <SwitchRow
        title={t("account.biometricLabel")}
        subtitle={t(
          isEnabled ? "account.biometricEnabledSubtitle" : "account.biometricDisabledSubtitle",
        )}
        value={isEnabled}
        onValueChange={isEnabled ? handleDisableBiometric : () => setIsFormShown(true)}
        disabled={isSaving}
      />
      {isFormShown && !isEnabled && (
        <View className="gap-3 px-4 pb-4">
          <FormField
            secureTextEntry
            label={t("account.biometricPasswordLabel")}
            placeholder={t("account.biometricPasswordPlaceholder")}
            autoCapitalize="none"
            autoCorrect={false}
            editable={!isSaving}
            value={password}
            onChangeText={setPassword}
          />
          <Button
            label={t("account.biometricSave")}
            loading={isSaving}
            onPress={() => run(enable)}
          />
          <Button
            variant="ghost"
            label={t("common.cancel")}
            disabled={isSaving}
            onPress={closeForm}
          />
        </View>
      )}
    </View>
  );
}
