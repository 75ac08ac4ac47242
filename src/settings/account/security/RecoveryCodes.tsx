import { useTranslation } from "react-i18next";
import { Text } from "react-native";
import { Button } from "@/ui/Button";
import { StepHeading } from "./StepHeading";

export function RecoveryCodes({ codes, onDone }: { codes: readonly string[]; onDone: () => void }) {
  const { t } = useTranslation();
  return (
    <>
      <StepHeading title={t("account.recoveryCodesTitle")} text={t("account.recoveryCodesBody")} />
      {/* One text, so that all can be copied at once. */}
      <Text selectable className="text-center text-base leading-7 text-foreground">
        {codes.join("\n")}
      </Text>
      <Button label={t("account.recoveryCodesDone")} onPress={onDone} />
    </>
  );
}
