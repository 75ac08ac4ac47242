import { useTranslation } from "react-i18next";
import { Text } from "react-native";
import { ScreenBody } from "@/ui/screen/ScreenBody";

/** Stands in the place of every screen that needs the account service. */
export function NoAccountService() {
  const { t } = useTranslation();
  return (
    <ScreenBody>
      <Text className="text-sm text-muted">{t("account.noService")}</Text>
    </ScreenBody>
  );
}
