import ScanBarcode from "lucide-react-native/icons/scan-barcode";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { Pressable, Text, View } from "react-native";
import { BarcodeCaption } from "@/food/scanner/BarcodeCaption";
import { TagBadge } from "@/ui/lists/TagBadge";
import { useColors } from "@/ui/theme/theme";

interface EntryTitleProps {
  name: string;
  tag: { name: string; color: string } | null;
  barcode: string | null;
  /** Whether the barcode is known, be it that there is none. */
  barcodeSettled: boolean;
}

/** The name of a food; a press shows its barcode. */
export function EntryTitle({ name, tag, barcode, barcodeSettled }: EntryTitleProps) {
  const { t } = useTranslation();
  const { sub } = useColors();
  const [isExpanded, setIsExpanded] = useState(false);
  const caption = barcode
    ? isExpanded && barcode
    : barcodeSettled && t("entryDetail.barcodeNotAvailable");
  const row = (
    <View className="flex-row items-center gap-2">
      {barcode && <ScanBarcode size={18} color={sub} />}
      <Text numberOfLines={1} className="flex-1 text-lg font-semibold text-foreground">
        {name}
      </Text>
      <View className="max-w-[40%]">
        <TagBadge tag={tag} />
      </View>
    </View>
  );
  return (
    <View className="gap-1">
      {barcode ? (
        <Pressable
          accessibilityRole="button"
          accessibilityHint={t("common.toggleBarcode")}
          aria-expanded={isExpanded}
          hitSlop={8}
          onPress={() => setIsExpanded(!isExpanded)}
          className="active:opacity-60"
        >
          {row}
        </Pressable>
      ) : (
        row
      )}
      {caption ? (
        <BarcodeCaption label={t("addEntry.barcode")} barcode={caption} />
      ) : (
        // Its line is kept: what stands below would jump when the barcode has been looked up.
        <Text aria-hidden className="text-xs">
          {" "}
        </Text>
      )}
    </View>
  );
}
