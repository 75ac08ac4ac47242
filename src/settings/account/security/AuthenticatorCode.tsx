import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import { Button } from "@/ui/Button";
import { FormField } from "@/ui/forms/FormField";
import { fieldBox } from "@/ui/forms/TextField";
import { MutedText } from "@/ui/MutedText";
import { QrCode } from "./QrCode";
import { StepHeading } from "./StepHeading";

interface AuthenticatorCodeProps {
  secret: string;
  uri: string;
  code: string;
  onChangeCode: (code: string) => void;
  onVerify: () => void;
  isVerifying: boolean;
  onCancel: () => void;
}

/** Gives the authenticator app its secret, and takes the first code that it makes. */
export function AuthenticatorCode({
  secret,
  uri,
  code,
  onChangeCode,
  onVerify,
  isVerifying,
  onCancel,
}: AuthenticatorCodeProps) {
  const { t } = useTranslation();
  return (
    <>
      <StepHeading title={t("account.mfaScanTitle")} text={t("account.mfaScanBody")} />
      <QrCode text={uri} accessibilityLabel={t("account.mfaScanTitle")} />
      <View>
        <MutedText size="small" className="mb-1.5">
          {t("account.mfaManualEntryLabel")}
        </MutedText>
        <View className={`justify-center ${fieldBox}`}>
          <Text selectable className="text-[15px] leading-5 text-input-text">
            {secret}
          </Text>
        </View>
      </View>
      <FormField
        label={t("account.mfaEnterCodeLabel")}
        placeholder={t("account.mfaCodePlaceholder")}
        keyboardType="number-pad"
        editable={!isVerifying}
        value={code}
        onChangeText={onChangeCode}
        onSubmitEditing={onVerify}
      />
      <View className="gap-1">
        <Button label={t("account.mfaVerifyButton")} loading={isVerifying} onPress={onVerify} />
        <Button
          variant="ghost"
          label={t("common.cancel")}
          disabled={isVerifying}
          onPress={onCancel}
        />
      </View>
    </>
  );
}
