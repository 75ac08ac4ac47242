import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import { localNumber } from "@/i18n/localNumber";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/lists/Card";

interface CutNudgeCardProps {
  /** The cut has reached its planned length; otherwise a break is due. */
  suggestEnd: boolean;
  breakDays: number;
  lossPct: number | null;
  showLossWarning: boolean;
  onOpen: () => void;
  /** Starts the break. */
  onApply: () => void;
  onDismiss: () => void;
}

export function CutNudgeCard({
  suggestEnd,
  breakDays,
  lossPct,
  showLossWarning,
  onOpen,
  onApply,
  onDismiss,
}: CutNudgeCardProps) {
  const { t } = useTranslation();
  return (
    <Card className="gap-2">
      <Text className="text-sm font-semibold text-foreground">
        {t(suggestEnd ? "cutPhase.nudgeEnd" : "cutPhase.nudgeBreak")}
      </Text>
      {!suggestEnd && (
        <Text className="text-xs text-muted">
          {t("cutPhase.nudgeBreakInfo", { count: breakDays })}
        </Text>
      )}
      {showLossWarning && lossPct !== null && (
        <Text className="text-xs text-muted">
          {t("cutPhase.lossWarning", { pct: localNumber(lossPct.toFixed(1)) })}
        </Text>
      )}
      <View className="mt-1 flex-row gap-2">
        <Button
          size="md"
          variant="secondary"
          label={t("cutPhase.nudgeDismiss")}
          onPress={onDismiss}
          className="flex-1"
        />
        <Button
          size="md"
          label={t(suggestEnd ? "cutPhase.nudgeOpen" : "cutPhase.nudgeApply")}
          onPress={suggestEnd ? onOpen : onApply}
          className="flex-1"
        />
      </View>
    </Card>
  );
}
