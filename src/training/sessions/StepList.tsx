import type { TFunction } from "i18next";
import { useTranslation } from "react-i18next";
import { Text, View } from "react-native";
import { isFiniteNumber } from "@/values/numbers";
import { isObject } from "@/values/parseObject";
import { formatDuration } from "../activityFormats";

interface StepListProps {
  /** As the training platform sent them. */
  steps: readonly unknown[];
  /** How many groups they lie in. */
  depth?: number;
}

/** The steps of a workout, with those of a group under it. */
export function StepList({ steps, depth = 0 }: StepListProps) {
  const { t } = useTranslation();
  return (
    <View className={`gap-1.5 ${depth > 0 ? "pl-4" : ""}`}>
      {readSteps(steps).map((step, index) =>
        step.children ? (
          // biome-ignore lint/suspicious/noArrayIndexKey: the list never changes.
          <View key={index} className="gap-1.5">
            <Text className="text-sm font-semibold text-foreground">{groupTitle(step, t)}</Text>
            <StepList steps={step.children} depth={depth + 1} />
          </View>
        ) : (
          // biome-ignore lint/suspicious/noArrayIndexKey: as above.
          <View key={index} accessible className="flex-row gap-4">
            <Text className="flex-1 text-sm text-foreground">
              {step.text ?? t("events.sessions.detail.step")}
            </Text>
            {step.durationS !== null && (
              <Text className="text-sm text-muted">{formatDuration(step.durationS)}</Text>
            )}
          </View>
        ),
      )}
    </View>
  );
}

interface Step {
  text: string | null;
  durationS: number | null;
  repeats: number | null;
  children: unknown[] | null;
}

/** Leaves out what tells nothing. */
export function readSteps(steps: readonly unknown[]): Step[] {
  return steps.flatMap((step) => readStep(step) ?? []);
}

function readStep(value: unknown): Step | null {
  if (!isObject(value)) return null;
  const { text, duration, reps, steps } = value;
  const step = {
    text: (typeof text === "string" && text.trim()) || null,
    durationS: isFiniteNumber(duration) ? duration : null,
    repeats: isFiniteNumber(reps) ? reps : null,
    children: Array.isArray(steps) && steps.length > 0 ? steps : null,
  };
  return step.text || step.durationS !== null || step.children ? step : null;
}

function groupTitle({ repeats, text }: Step, t: TFunction): string {
  if (repeats !== null) return t("events.sessions.detail.repeat", { count: repeats });
  return text ?? t("events.sessions.detail.stepsGroup");
}
