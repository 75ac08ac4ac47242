import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import { Button } from "@/ui/Button";
import { Card } from "@/ui/lists/Card";
import { fmtDateInSentence, fmtShortDate, toLocale } from "@/values/dates";
import type { TrainingBreak } from "../periodization/trainingBreak";

interface TrainingPlanBreakCardProps {
  recoveryBreak: TrainingBreak;
  onGenerate: () => void;
  /** The last week has no summary of all its days, and the user hasn't chosen to do without. */
  gateClosed: boolean;
  /** The day from which the next week may be generated; null when it may be now. */
  unlockDate: string | null;
  /** Tells of whichever of the two keeps the next week waiting. */
  gateHint?: string;
  busy: boolean;
  /** A week still has to be written to intervals.icu. */
  failedWrite: boolean;
}

/** Suggests an easy week after days without training. */
export function TrainingPlanBreakCard(props: TrainingPlanBreakCardProps) {
  const { t, i18n } = useTranslation();
  const { recoveryBreak, onGenerate, gateClosed, unlockDate, gateHint, busy, failedWrite } = props;
  const hasToWait = gateClosed || unlockDate !== null;
  const { ongoing, startDate, endDate } = recoveryBreak;
  const locale = toLocale(i18n.language);
  const facts = {
    reason: t(`trainings.plan.break.reason.${recoveryBreak.reason}`),
    start: (ongoing ? fmtDateInSentence : fmtShortDate)(startDate, locale),
    end: fmtShortDate(endDate ?? startDate, locale),
  };
  return (
    <Card className="gap-3">
      <View className="gap-1">
        <Text className="text-[15px] font-semibold leading-5 text-foreground">
          {t("trainings.plan.break.title")}
        </Text>
        <Text className="text-sm leading-5 text-foreground">
          {t(ongoing ? "trainings.plan.break.ongoing" : "trainings.plan.break.ended", facts)}
        </Text>
      </View>
      {!ongoing && (
        <>
          <Button
            size="md"
            label={t("trainings.plan.break.generate")}
            disabled={busy || hasToWait || failedWrite}
            onPress={onGenerate}
          />
          <Text className="text-xs text-muted">
            {hasToWait ? gateHint : t("trainings.plan.break.optional")}
          </Text>
        </>
      )}
    </Card>
  );
}
