import Barcode from "lucide-react-native/icons/barcode";
import Plus from "lucide-react-native/icons/plus";
import type { ComponentProps } from "react";
import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import { Button } from "@/ui/Button";
import { TextField } from "@/ui/forms/TextField";
import { Card } from "@/ui/lists/Card";
import { useColors } from "@/ui/theme/theme";

interface ManualBarcodeCardProps {
  barcode: string;
  name?: string;
  /** Gets the trimmed name. Without it the card only informs. */
  onCreate?: (name: string) => void;
  /** Puts a field for the name into the card. */
  onChangeName?: (name: string) => void;
  onInputFocus?: () => void;
  onInputBlur?: () => void;
  buttonSize?: ComponentProps<typeof Button>["size"];
}

/** A scanned code that no product is known for. */
export function ManualBarcodeCard({ barcode, ...creation }: ManualBarcodeCardProps) {
  const { t } = useTranslation();
  const { tabTint } = useColors();
  return (
    <Card elevated={false} className="gap-2">
      <View className="flex-row items-center gap-2">
        <Barcode size={18} color={tabTint} />
        <Text className="shrink text-[13px] font-semibold text-foreground">
          {t("foodLookup.scannedBarcode")}
        </Text>
      </View>
      <Text selectable className="text-xl font-semibold text-tint">
        {barcode}
      </Text>
      <Text className="text-xs text-muted">{t("foodLookup.manualBarcodeHint")}</Text>
      <Creation {...creation} />
    </Card>
  );
}

function Creation({
  name = "",
  onCreate,
  onChangeName,
  onInputFocus,
  onInputBlur,
  buttonSize,
}: Omit<ManualBarcodeCardProps, "barcode">) {
  const { t } = useTranslation();
  if (!onCreate) return null;
  const trimmedName = name.trim();
  const create = () => {
    if (trimmedName) onCreate(trimmedName);
  };
  if (!onChangeName) {
    return (
      <Button
        size={buttonSize}
        label={t("foodLookup.createWithBarcode")}
        disabled={!trimmedName}
        onPress={create}
      />
    );
  }
  return (
    <View className="flex-row items-center gap-2">
      <TextField
        aria-label={t("addEntry.foodName")}
        placeholder={t("addEntry.foodNamePlaceholder")}
        value={name}
        onChangeText={onChangeName}
        onFocus={onInputFocus}
        onBlur={onInputBlur}
        returnKeyType="done"
        onSubmitEditing={create}
        className="min-w-0 flex-1"
      />
      <Button
        iconOnly
        label={t("common.add")}
        icon={<Plus size={20} color="#ffffff" />}
        disabled={!trimmedName}
        onPress={create}
      />
    </View>
  );
}
