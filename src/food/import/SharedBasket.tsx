import { router } from "expo-router";
import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import type { ReceivedBasketItem } from "@/cloud/share/importPayload.types";
import { useDatabase } from "@/db/live/DatabaseProvider";
import { entryBasketArgs } from "@/diet/basket/basketArgs";
import { useSimulationBasketStore } from "@/diet/basket/useSimulationBasketStore";
import { logFailure } from "@/platform/logFailure";
import { FormActionBar } from "@/ui/forms/FormActionBar";
import { useSaveGuard } from "@/ui/forms/useSaveGuard";
import { useStayWhileSaving } from "@/ui/forms/useStayWhileSaving";
import { RowGroup } from "@/ui/lists/RowGroup";
import { ScreenBody } from "@/ui/screen/ScreenBody";
import { roundAmount, sum } from "@/values/numbers";
import { ImportIntro } from "./ImportIntro";
import { useImportHeader } from "./useImportHeader";

interface SharedBasketProps {
  items: readonly ReceivedBasketItem[];
  onError: (message: string) => void;
}

/** Somebody's simulation basket, to be added to the user's own. */
export function SharedBasket({ items, onError }: SharedBasketProps) {
  const db = useDatabase();
  const { t } = useTranslation();
  const { save, isSaving } = useSaveGuard(async () => {
    const { addAll, openSheetOnReturn } = useSimulationBasketStore.getState();
    try {
      await addAll(db, items.map(toBasketItem));
    } catch (error) {
      logFailure("Importing a basket")(error);
      onError(t("import.basket.error.saveFailed"));
      return false;
    }
    return () => {
      openSheetOnReturn();
      router.back();
    };
  });
  useImportHeader({ isSaving });
  useStayWhileSaving(isSaving);
  const kcal = sum(items.map((item) => item.kcal));
  return (
    <ScreenBody
      saving={isSaving}
      contentClassName="gap-4 p-5 pb-10"
      footer={
        <FormActionBar
          mainLabel={t("import.basket.importCta")}
          onMain={save}
          mainLoading={isSaving}
          onBack={router.back}
          backAccessibilityLabel={t("common.cancel")}
        />
      }
    >
      <ImportIntro
        title={t("import.basket.title")}
        text={t("import.basket.intro", { count: items.length })}
      />
      <RowGroup>
        {items.map((item, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: they neither move nor come and go.
          <Item key={index} {...item} />
        ))}
      </RowGroup>
      <Text className="text-right text-[15px] font-semibold leading-5 text-foreground">
        {t("import.basket.total", { kcal: roundAmount(kcal) })}
      </Text>
    </ScreenBody>
  );
}

function Item({ food_name, kcal }: ReceivedBasketItem) {
  return (
    <View accessible className="flex-row items-center gap-3 px-4 py-3">
      <Text numberOfLines={1} className="flex-1 text-[15px] leading-5 text-foreground">
        {food_name}
      </Text>
      <Text className="text-sm text-muted">{`${roundAmount(kcal)} kcal`}</Text>
    </View>
  );
}

/** Without a tag: the sender's are not the user's. */
function toBasketItem({ active, ...food }: ReceivedBasketItem) {
  const pieces = food.pieces > 1 ? food.pieces : null;
  return { ...entryBasketArgs({ ...food, pieces, tag_id: null }), active };
}
