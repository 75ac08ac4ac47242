import { useTranslation } from "react-i18next";
import { View } from "react-native";
import { isBiometricSupported } from "@/cloud/account/biometricLogin";
import { Button } from "@/ui/Button";
import { FormSheet } from "@/ui/forms/FormSheet";
import { Card } from "@/ui/lists/Card";
import { RowGroup } from "@/ui/lists/RowGroup";
import { RowTitle } from "@/ui/lists/RowTitle";
import type { ShowAlert } from "@/ui/overlays/useAppAlert";
import { AuthenticatorCode } from "./AuthenticatorCode";
import { BiometricLogin } from "./BiometricLogin";
import { ChallengeFields } from "./ChallengeFields";
import { RecoveryCodes } from "./RecoveryCodes";
import { useSecondFactor } from "./useSecondFactor";

interface SecurityCardProps {
  email: string;
  showAlert: ShowAlert;
}

/** What a log-in takes; while an authenticator app is set up, only that. */
export function SecurityCard({ email, showAlert }: SecurityCardProps) {
  const { t } = useTranslation();
  const factor = useSecondFactor(showAlert);
  const { enrolment, mfa, isRunning } = factor;
  return (
    <>
      {enrolment.stage === "idle" && (
        <RowGroup>
          <AuthenticatorApp {...factor} />
          {isBiometricSupported() && <BiometricLogin email={email} showAlert={showAlert} />}
        </RowGroup>
      )}
      {enrolment.stage === "scan" && (
        <Card className="gap-4">
          <AuthenticatorCode
            {...enrolment}
            code={factor.code}
            onChangeCode={factor.setCode}
            onVerify={factor.verify}
            isVerifying={isRunning}
            onCancel={factor.endEnrolment}
          />
        </Card>
      )}
      {enrolment.stage === "recovery" && (
        <Card className="gap-4">
          <RecoveryCodes codes={enrolment.codes} onDone={factor.endEnrolment} />
        </Card>
      )}
      <FormSheet
        visible={mfa.challengeId !== null}
        title={t("auth.mfaChallengeTitle")}
        saveLabel={t("auth.mfaVerifyButton")}
        onSave={factor.answerChallenge}
        isSaving={isRunning}
        onClose={mfa.end}
      >
        <ChallengeFields
          mfa={mfa}
          onSubmit={factor.answerChallenge}
          onSwitch={factor.switchFactor}
        />
      </FormSheet>
    </>
  );
}

function AuthenticatorApp({
  isOn,
  isLoading,
  isRunning,
  setUp,
  disable,
}: ReturnType<typeof useSecondFactor>) {
  const { t } = useTranslation();
  return (
    <View className="gap-3 p-4">
      <View>
        <RowTitle
          title={t("account.mfaTotpTitle")}
          subtitle={t(isOn ? "account.mfaTotpEnabledSubtitle" : "account.mfaTotpDisabledSubtitle")}
        />
      </View>
      {isOn ? (
        <Button
          variant="secondary"
          size="md"
          label={t("account.mfaDisableButton")}
          loading={isRunning}
          onPress={disable}
        />
      ) : (
        <Button
          size="md"
          label={t("account.mfaSetupButton")}
          loading={isRunning || isLoading}
          onPress={setUp}
        />
      )}
    </View>
  );
}
