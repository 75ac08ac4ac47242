import { useTranslation } from "react-i18next";
import { MutedText } from "@/ui/MutedText";
import { ScreenBody } from "@/ui/screen/ScreenBody";

/** Stands in the place of every screen that needs the account service. */
export function NoAccountService() {
  const { t } = useTranslation();
  return (
    <ScreenBody>
      <MutedText>{t("account.noService")}</MutedText>
    </ScreenBody>
  );
}
