import CircleQuestionMark from "lucide-react-native/icons/circle-question-mark";
import { useState } from "react";
import { useTranslation } from "react-i18next";
import { useColors } from "@/ui/theme/theme";
import { roundWhole } from "@/values/numbers";
import { CardChip } from "./CardChip";
import { ModeInfoSheet } from "./ModeInfoSheet";

/** What the last days add to today's target or take off it, with an explanation. */
export function CarryOverBadge({ carryOverKcal }: { carryOverKcal: number }) {
  const { t } = useTranslation();
  const { sub } = useColors();
  const [isExplained, setIsExplained] = useState(false);
  if (carryOverKcal === 0) return null;

  const isMore = carryOverKcal > 0;
  const value = roundWhole(Math.abs(carryOverKcal));
  const label = `${isMore ? "+" : "−"}${value}`;
  const reason = t(isMore ? "today.carryOverRefeedBody" : "today.carryOverTrimBody", { value });
  return (
    <>
      <CardChip
        label={label}
        Icon={CircleQuestionMark}
        color={sub}
        borderColor={sub}
        spokenLabel={t("today.carryOver", { value: label })}
        onPress={() => setIsExplained(true)}
      />
      <ModeInfoSheet
        visible={isExplained}
        title={t("today.carryOverTitle")}
        items={[
          {
            key: "carryOver",
            color: sub,
            title: t("today.carryOver", { value: label }),
            body: `${reason}\n\n${t("today.carryOverRulesBody")}`,
          },
        ]}
        onClose={() => setIsExplained(false)}
      />
    </>
  );
}
