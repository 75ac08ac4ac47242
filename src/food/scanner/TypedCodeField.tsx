import { useState } from "react";
import { useTranslation } from "react-i18next";
import { ErrorText } from "@/ui/ErrorText";
import { FormField } from "@/ui/forms/FormField";
import { Card } from "@/ui/lists/Card";
import { ScanBarcodeButton } from "./ScanBarcodeButton";

/** `takeCode` says whether the text is the code of a product. */
export function TypedCodeField({ takeCode }: { takeCode: (text: string) => boolean }) {
  const { t } = useTranslation();
  const [code, setCode] = useState("");
  const [isRefused, setIsRefused] = useState(false);
  const submit = () => setIsRefused(!takeCode(code));
  return (
    <Card className="w-full max-w-[400px]">
      <FormField
        label={t("addEntry.barcode")}
        value={code}
        onChangeText={(text) => {
          setCode(text);
          setIsRefused(false);
        }}
        onSubmitEditing={submit}
        keyboardType="number-pad"
        trailing={<ScanBarcodeButton onPress={submit} />}
      />
      {isRefused && <ErrorText className="mt-1.5">{t("addEntry.barcodeInvalid")}</ErrorText>}
    </Card>
  );
}
