import Barcode from "lucide-react-native/icons/barcode";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import { FoodNameWithBarcode } from "@/food/scanner/FoodNameWithBarcode";
import { Card } from "@/ui/lists/Card";
import { PressableCard } from "@/ui/lists/PressableCard";
import { useColors } from "@/ui/theme/theme";

interface IngredientNameCardProps {
  name: string;
  barcode?: string | null;
}

/** Names the ingredient being edited. A press shows its barcode. */
export function IngredientNameCard({ name, barcode }: IngredientNameCardProps) {
  const code = barcode?.trim();
  if (code) return <CardWithBarcode name={name} barcode={code} />;
  return (
    <Card>
      <FoodNameWithBarcode name={name} />
    </Card>
  );
}

function CardWithBarcode({ name, barcode }: { name: string; barcode: string }) {
  const { t } = useTranslation();
  const { sub } = useColors();
  const [isShown, setIsShown] = useState(false);
  return (
    <PressableCard
      accessibilityHint={t("common.toggleBarcode")}
      aria-expanded={isShown}
      onPress={() => setIsShown(!isShown)}
    >
      <View className="flex-row items-center gap-2">
        <Barcode size={16} color={sub} />
        <Text numberOfLines={1} className="shrink text-[15px] font-medium text-foreground">
          {name}
        </Text>
        {isShown && <Text className="text-xs text-muted">{`(${barcode})`}</Text>}
      </View>
    </PressableCard>
  );
}
