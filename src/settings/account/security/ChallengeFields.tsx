import { useTranslation } from "react-i18next";
import { View } from "react-native";
import { FormField } from "@/ui/forms/FormField";
import { MutedText } from "@/ui/MutedText";
import { TextLink } from "@/ui/TextLink";
import type { MfaChallenge } from "./useMfaChallenge";

interface ChallengeFieldsProps {
  mfa: MfaChallenge;
  onSubmit: () => void;
  onSwitch: () => void;
}

/** Takes a code of the authenticator app, or one of the recovery codes. */
export function ChallengeFields({ mfa, onSubmit, onSwitch }: ChallengeFieldsProps) {
  const { t } = useTranslation();
  const { isRecovery } = mfa;
  return (
    <View className="gap-4">
      <MutedText>{t(isRecovery ? "auth.mfaRecoveryBody" : "auth.mfaChallengeBody")}</MutedText>
      <FormField
        label={t(isRecovery ? "auth.mfaRecoveryCodePlaceholder" : "auth.mfaCodePlaceholder")}
        placeholder={isRecovery ? undefined : "123456"}
        keyboardType={isRecovery ? "default" : "number-pad"}
        autoCapitalize="none"
        autoCorrect={false}
        value={mfa.code}
        onChangeText={mfa.setCode}
        onSubmitEditing={onSubmit}
      />
      <TextLink tone="tint" className="self-start" onPress={onSwitch}>
        {t(isRecovery ? "auth.mfaUseAuthenticator" : "auth.mfaUseRecoveryCode")}
      </TextLink>
    </View>
  );
}
