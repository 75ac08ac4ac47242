import { FoodNameWithBarcode } from "@/food/scanner/FoodNameWithBarcode";
import { RowCard } from "@/ui/lists/RowCard";
import { memoControl } from "@/ui/memoControl";

interface SelectedFoodCardProps {
  name: string;
  barcode?: string | null;
  onPress: () => void;
  className?: string;
}

/** What was chosen on an earlier step, and the way back there. */
export const SelectedFoodCard = memoControl(function SelectedFoodCard({
  name,
  barcode,
  onPress,
  className = "",
}: SelectedFoodCardProps) {
  return (
    <RowCard chevron shadow="card" onPress={onPress} className={className}>
      <FoodNameWithBarcode name={name} barcode={barcode} />
    </RowCard>
  );
});
