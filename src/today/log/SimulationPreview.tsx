import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import { useSimulationBasketStore } from "@/diet/basket/useSimulationBasketStore";
import { Card } from "@/ui/lists/Card";
import { AnimatedView } from "@/ui/theme/animated";
import { useColors } from "@/ui/theme/theme";
import { roundAmount } from "@/values/numbers";
import { useRowEntrance } from "./useRowEntrance";

/** What the basket would add to today, while the day is shown with it. */
export function SimulationPreview() {
  const { t } = useTranslation();
  const { simulation, simulationBg } = useColors();
  const entrance = useRowEntrance();
  const isShown = useSimulationBasketStore((state) => state.previewActive);
  const items = useSimulationBasketStore((state) => state.items).filter(({ active }) => active);
  if (!isShown || items.length === 0) return null;
  return (
    <View className="mt-2">
      <Text
        accessibilityRole="header"
        className="mb-2 text-[11px] font-bold uppercase tracking-[1px]"
        style={{ color: simulation }}
      >
        {t("simulation.previewSectionLabel")}
      </Text>
      {items.map(({ id, food_name, kcal }, index) => (
        <AnimatedView key={id} entering={entrance(index)}>
          <Card
            accessible
            elevated={false}
            padding="none"
            className="mb-2 flex-row items-center gap-2 border px-[15px] py-3"
            style={{ backgroundColor: simulationBg, borderColor: simulation }}
          >
            <Text numberOfLines={1} className="flex-1 text-[15px] font-semibold text-foreground">
              {food_name}
            </Text>
            <Text className="text-[15px] font-semibold" style={{ color: simulation }}>
              {roundAmount(kcal)}
              <Text className="text-xs font-light text-muted"> kcal</Text>
            </Text>
          </Card>
        </AnimatedView>
      ))}
    </View>
  );
}
