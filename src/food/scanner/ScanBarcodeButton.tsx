import Barcode from "lucide-react-native/icons/barcode";
import { useTranslation } from "react-i18next";
import { Button } from "@/ui/Button";

export function ScanBarcodeButton({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation();
  return (
    <Button
      iconOnly
      label={t("foodLookup.scanBarcode")}
      icon={<Barcode size={20} color="#ffffff" />}
      onPress={onPress}
    />
  );
}
