import { router } from "expo-router";
import Fingerprint from "lucide-react-native/icons/fingerprint-pattern";
import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import { isServiceSetUp } from "@/cloud/appwrite";
import { Button } from "@/ui/Button";
import { FormActionBar } from "@/ui/forms/FormActionBar";
import { AppAlert } from "@/ui/overlays/AppAlert";
import { useAppAlert } from "@/ui/overlays/useAppAlert";
import { ScreenBody } from "@/ui/screen/ScreenBody";
import { useColors } from "@/ui/theme/theme";
import { NoAccountService } from "../NoAccountService";
import { ChallengeFields } from "../security/ChallengeFields";
import { SignInFields } from "./SignInFields";
import { useSignIn } from "./useSignIn";

export function AuthScreen() {
  return isServiceSetUp() ? <SignIn /> : <NoAccountService />;
}

function SignIn() {
  const { alert, showAlert, clearAlert } = useAppAlert();
  const signIn = useSignIn(showAlert);
  return (
    <>
      {signIn.mfa.challengeId ? <Challenge {...signIn} /> : <Form {...signIn} />}
      <AppAlert {...alert} onClose={clearAlert} />
    </>
  );
}

type ViewProps = ReturnType<typeof useSignIn>;

function Form({
  form,
  change,
  submit,
  hasBiometricLogin,
  logInWithBiometrics,
  isRunning,
}: ViewProps) {
  const { t } = useTranslation();
  const isNew = form.mode === "register";
  return (
    <ScreenBody
      saving={isRunning}
      footerFollowsKeyboard
      footer={
        <View className="gap-3">
          {!isNew && hasBiometricLogin && <BiometricButton onPress={logInWithBiometrics} />}
          <FormActionBar
            mainLabel={t(isNew ? "auth.registerButton" : "auth.loginButton")}
            mainLoading={isRunning}
            onMain={submit}
            onBack={router.back}
            backAccessibilityLabel={t("common.cancel")}
          />
        </View>
      }
    >
      <SignInFields form={form} onChange={change} onSubmit={submit} />
    </ScreenBody>
  );
}

function Challenge({ mfa, answerChallenge, switchFactor, isRunning }: ViewProps) {
  const { t } = useTranslation();
  return (
    <ScreenBody
      saving={isRunning}
      footerFollowsKeyboard
      footer={
        <FormActionBar
          mainLabel={t("auth.mfaVerifyButton")}
          mainLoading={isRunning}
          onMain={answerChallenge}
          onBack={mfa.end}
          backAccessibilityLabel={t("auth.mfaBackButton")}
        />
      }
    >
      <Text
        accessibilityRole="header"
        className="mb-2 text-[17px] font-semibold leading-6 text-foreground"
      >
        {t("auth.mfaChallengeTitle")}
      </Text>
      <ChallengeFields mfa={mfa} onSubmit={answerChallenge} onSwitch={switchFactor} />
    </ScreenBody>
  );
}

function BiometricButton({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation();
  const { tabTint } = useColors();
  return (
    <Button
      variant="secondary"
      icon={<Fingerprint size={20} color={tabTint} />}
      label={t("auth.biometricLoginButton")}
      onPress={onPress}
    />
  );
}
