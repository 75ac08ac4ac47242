import ScanBarcode from "lucide-react-native/icons/scan-barcode";
import { useState } from "react";
import { View } from "react-native";
import { DraftBadge } from "@/food/drafts/DraftBadge";
import { EntryRowBody } from "@/food/rows/EntryRowBody";
import { FoodKindBadge } from "@/food/rows/FoodKindBadge";
import { MacroTotalsRow } from "@/food/rows/MacroTotalsRow";
import { SwipeableEntryRow } from "@/food/rows/SwipeableEntryRow";
import { showToast } from "@/ui/overlays/ToastHost";
import { useColors } from "@/ui/theme/theme";

const OATMEAL = { fat: 7.2, carbs: 58.4, protein: 13, fiber: 9.9 };
const LONG_NAME = "Wholegrain sourdough bread with pumpkin and sunflower seeds";

export function EntryRowSection() {
  const colors = useColors();
  const [inBasket, setInBasket] = useState(false);
  const [active, setActive] = useState(true);
  const toast = (text: string) => () => showToast(text);
  return (
    <View>
      <SwipeableEntryRow
        id="oatmeal"
        name="Oatmeal"
        kcal={372.4}
        quantity={100}
        {...OATMEAL}
        tagName="Breakfast"
        tagColor="amber"
        editRoute="/add-entry"
        inSimBasket={inBasket}
        onAddToSimBasket={() => setInBasket(true)}
        onRemoveFromSimBasket={() => setInBasket(false)}
        onIncrement={toast("One more")}
        onDelete={toast("Deleted")}
      />
      <SwipeableEntryRow
        id="bread"
        name={LONG_NAME}
        kcal={1250}
        quantity={350}
        pieces={12}
        {...OATMEAL}
        tagName="Second breakfast after the long run"
        tagColor="pink"
        badgeIcon={<DraftBadge />}
        trailingBadge={<FoodKindBadge kind="dish" />}
        editRoute="/add-entry"
        onAddToDish={toast("Added to a dish")}
        onDelete={toast("Deleted")}
      />
      <SwipeableEntryRow
        id="apple"
        name="Apple, in the basket"
        kcal={52}
        quantity={100}
        muted={!active}
        active={active}
        onToggleActive={() => setActive(!active)}
        onApply={toast("Logged")}
        onDelete={toast("Deleted")}
      />
      <SwipeableEntryRow id="auto" name="Locked" kcal={200} subtitle="From auto-buffer" locked />
      <SwipeableEntryRow
        id="run"
        name="Only to be read"
        kcal={412}
        kcalPrefix="+"
        kcalColor={colors.success}
        subtitle="Burned 640 kcal"
        readOnly
      />
      <SwipeableEntryRow id="weight" name="25 December" kcal={82.4} unit="kg" decimals={1} />
      <EntryRowBody
        name={LONG_NAME}
        wrapName
        kcal={52.5}
        decimals={1}
        {...OATMEAL}
        hint="Tap to adjust weight"
        badgeIcon={<ScanBarcode size={16} color={colors.sub} />}
        borderColor={colors.warning}
        trailingBadge={<FoodKindBadge kind="food" />}
        onPress={toast("Pressed")}
      />
      <MacroTotalsRow kcal={1874.6} {...OATMEAL} kcalColor={colors.simulation} />
    </View>
  );
}
