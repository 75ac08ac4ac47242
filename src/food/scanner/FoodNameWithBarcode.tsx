import { Text, View } from "react-native";
import { BarcodeCaption } from "./BarcodeCaption";

interface FoodNameWithBarcodeProps {
  name: string;
  barcode?: string | null;
}

export function FoodNameWithBarcode({ name, barcode }: FoodNameWithBarcodeProps) {
  return (
    <View>
      <Text numberOfLines={1} className="text-[15px] font-medium leading-5 text-foreground">
        {name}
      </Text>
      <BarcodeCaption barcode={barcode} />
    </View>
  );
}
