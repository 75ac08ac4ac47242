import { useTranslation } from "react-i18next";
import { buildBasketShareUrl } from "@/cloud/share/buildShareUrl";
import { useDatabase } from "@/db/live/DatabaseProvider";
import { getFoodBarcodesByName } from "@/db/tables/foodLibrary";
import { useSimulationBasketStore } from "@/diet/basket/useSimulationBasketStore";
import type { Database } from "@/platform/database/database.types";
import { foodNameKey } from "@/records/foodNameKey";
import { ShareLinkButton } from "@/ui/header/ShareLinkButton";
import { useColors } from "@/ui/theme/theme";

/** Shares the whole basket, parked items too. */
export function ShareBasketButton() {
  const { t } = useTranslation();
  const db = useDatabase();
  const { sub } = useColors();
  return (
    <ShareLinkButton
      compact
      color={sub}
      accessibilityLabel={t("simulation.share")}
      buildLinkUrl={() => buildLink(db)}
    />
  );
}

async function buildLink(db: Database): Promise<string> {
  const { items } = useSimulationBasketStore.getState();
  const names = items.map(({ food_name }) => food_name);
  const barcodes = await getFoodBarcodesByName(db, names).catch(() => new Map<string, string>());
  return buildBasketShareUrl(
    items.map(({ food_name, pieces, active, ...item }) => {
      const barcode = barcodes.get(foodNameKey(food_name));
      return {
        food_name,
        kcal: item.kcal,
        protein_g: item.protein_g,
        fat_g: item.fat_g,
        carbs_g: item.carbs_g,
        fiber_g: item.fiber_g,
        quantity: item.quantity,
        ...(pieces && pieces > 1 && { pieces }),
        active,
        ...(barcode && { barcode }),
      };
    }),
  );
}
