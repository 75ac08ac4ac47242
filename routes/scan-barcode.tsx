import { useTranslation } from "react-i18next";
import { UnbuiltScreen } from "@/shell/UnbuiltScreen";
import { HeaderBackButton } from "@/ui/header/HeaderBackButton";
import { ScreenHeader } from "@/ui/header/ScreenHeader";

export default function ScanBarcodeRoute() {
  const { t } = useTranslation();
  return (
    <>
      <ScreenHeader title={t("foodLookup.scanBarcode")} left={<HeaderBackButton />} />
      <UnbuiltScreen />
    </>
  );
}
