import { router } from "expo-router";
import { useTranslation } from "react-i18next";
import { View } from "react-native";
import { Button } from "@/ui/Button";
import { MutedText } from "@/ui/MutedText";
import { ScreenBody } from "@/ui/screen/ScreenBody";

/** Stands in the place of a plan that is gone, or of the active one when there is none. */
export function NoPlan({ isGone }: { isGone: boolean }) {
  const { t } = useTranslation();
  return (
    <ScreenBody contentClassName="grow items-center justify-center gap-6 p-5">
      <MutedText className="text-center">
        {t(isGone ? "trainings.history.notFound" : "trainings.plan.noActive")}
      </MutedText>
      <View className="gap-2">
        {!isGone && (
          <Button
            label={t("events.generateTrainingPlan")}
            onPress={() => router.push("/training-plan-new")}
          />
        )}
        <Button
          variant="ghost"
          label={t("trainings.history.title")}
          onPress={() => router.push("/training-plans")}
        />
      </View>
    </ScreenBody>
  );
}
