import { useState } from "react";
import { useTranslation } from "react-i18next";
import { View } from "react-native";
import {
  BASKET_ORDER,
  BASKETS,
  useNotificationStore,
} from "@/notifications/center/useNotificationStore";
import { FormActionBar } from "@/ui/forms/FormActionBar";
import { SwitchRow } from "@/ui/forms/SwitchRow";
import { Card } from "@/ui/lists/Card";
import { BottomSheet } from "@/ui/overlays/BottomSheet";
import { startingAfresh } from "@/ui/overlays/startingAfresh";
import { useColors } from "@/ui/theme/theme";
import { useHeld } from "@/ui/useHeld";

interface ClearNotificationsSheetProps {
  visible: boolean;
  onClose: () => void;
}

export const ClearNotificationsSheet = startingAfresh(function ClearNotificationsSheet({
  visible,
  onClose,
}: ClearNotificationsSheetProps) {
  const { t } = useTranslation();
  const { dangerStrong } = useColors();
  const { clearBaskets, ...center } = useNotificationStore();
  const entries = useHeld(center.entries, !visible);
  const [chosen, setChosen] = useState(() =>
    BASKET_ORDER.filter((basket) => !BASKETS[basket].keepOnClearByDefault),
  );

  const handleClear = () => {
    clearBaskets(chosen);
    onClose();
  };

  return (
    <BottomSheet
      visible={visible}
      title={t("notificationCenter.clearSheetTitle")}
      onClose={onClose}
      footer={
        <FormActionBar
          mainLabel={t("notificationCenter.clear")}
          mainColor={dangerStrong}
          mainDisabled={chosen.length === 0}
          onMain={handleClear}
          onBack={onClose}
          backAccessibilityLabel={t("common.cancel")}
        />
      }
    >
      <View className="gap-2">
        {BASKET_ORDER.map((basket) => {
          const count = entries.filter((entry) => entry.basket === basket).length;
          return (
            <Card key={basket} padding="none">
              <SwitchRow
                title={`${t(BASKETS[basket].titleKey)} (${count})`}
                value={chosen.includes(basket)}
                onValueChange={(isChosen) =>
                  setChosen((current) =>
                    isChosen ? [...current, basket] : current.filter((other) => other !== basket),
                  )
                }
                className="px-4 py-2"
              />
            </Card>
          );
        })}
      </View>
    </BottomSheet>
  );
});
