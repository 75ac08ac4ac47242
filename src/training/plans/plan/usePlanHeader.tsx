import { router, useNavigation } from "expo-router";
import Flag from "lucide-react-native/icons/flag";
import History from "lucide-react-native/icons/history";
import Trash2 from "lucide-react-native/icons/trash-2";
import { useCallback } from "react";
import { useTranslation } from "react-i18next";
import { HeaderActionsRow } from "@/ui/header/HeaderActionsRow";
import { HeaderBackButton } from "@/ui/header/HeaderBackButton";
import { HeaderMenu } from "@/ui/header/HeaderMenu";
import { ScreenHeader } from "@/ui/header/ScreenHeader";
import { useHeaderMenu } from "@/ui/header/useHeaderMenu";
import { useMenuItems } from "@/ui/header/useMenuItems";
import { HelpButton } from "@/ui/help/HelpButton";
import { useColors } from "@/ui/theme/theme";
import type { TrainingPlanController } from "../controller/planController.types";
import { useEndedPlanActions } from "./useEndedPlanActions";

const ENDINGS = {
  end: { labelKey: "trainings.plan.end", Icon: Flag, destructive: true },
  removeWorkouts: { labelKey: "trainings.history.removeWorkouts", Icon: Trash2, destructive: true },
  deletePlan: { labelKey: "trainings.history.deletePlan", Icon: Trash2, destructive: true },
} as const;

/** Gives the plan its header, with a menu of the ways to end and to delete it. */
export function usePlanHeader(controller: TrainingPlanController) {
  const { t } = useTranslation();
  const { sub } = useColors();
  const { plan, busy, closing, endCurrentPlan } = controller;
  const isActive = plan?.status === "active";
  const endings = useMenuItems(ENDINGS, {
    end: isActive && busy === null && !closing && endCurrentPlan,
    ...useEndedPlanActions(controller),
  });
  const title = useTitle(controller);
  const header = useCallback(() => {
    const history = {
      label: t("trainings.history.title"),
      icon: <History size={18} color={sub} />,
      onPress: () => router.push("/training-plans"),
    };
    return (
      <ScreenHeader
        title={title}
        left={<HeaderBackButton />}
        right={
          <HeaderActionsRow>
            {isActive && <HelpButton sheetKey="trainingPlan" />}
            <HeaderMenu extraItems={isActive ? [history] : []} trailingItems={endings} />
          </HeaderActionsRow>
        }
      />
    );
  }, [t, sub, title, isActive, endings]);
  useHeaderMenu(useNavigation(), () => ({ header }));
}

/** None until it is known which kind of plan it is: it would change before the user's eyes. */
function useTitle({ loaded, failed, plan }: TrainingPlanController): string {
  const { t } = useTranslation();
  if (!loaded && !failed) return "";
  return t(plan?.status === "ended" ? "trainings.history.detailTitle" : "trainings.plan.title");
}
