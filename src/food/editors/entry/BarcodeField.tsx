import { router } from "expo-router";
import { useTranslation } from "react-i18next";
import { View } from "react-native";
import { ScanBarcodeButton } from "@/food/scanner/ScanBarcodeButton";
import { ErrorText } from "@/ui/ErrorText";
import { FormField } from "@/ui/forms/FormField";
import type { EntryForm } from "./useEntryForm";

/** Only a food of the library has its code among its values. */
export function BarcodeField({ form }: { form: EntryForm }) {
  const { t } = useTranslation();
  const { barcode, barcodeError, changeBarcode } = form;
  return (
    <View className="gap-1.5">
      <FormField
        label={t("addEntry.barcode")}
        value={barcode ?? ""}
        onChangeText={changeBarcode}
        placeholder={t("addEntry.barcodeNone")}
        keyboardType="number-pad"
        className={barcodeError ? "border-danger" : ""}
        trailing={<ScanBarcodeButton onPress={() => router.push("/scan-barcode?codeOnly=1")} />}
      />
      {barcodeError && <ErrorText>{t(barcodeError.key, barcodeError.params)}</ErrorText>}
    </View>
  );
}
