import { router } from "expo-router";
import Clipboard from "lucide-react-native/icons/clipboard";
import Flag from "lucide-react-native/icons/flag";
import History from "lucide-react-native/icons/history";
import Moon from "lucide-react-native/icons/moon";
import RefreshCw from "lucide-react-native/icons/refresh-cw";
import Sparkles from "lucide-react-native/icons/sparkles";
import { useTranslation } from "react-i18next";
import { HeaderActionsRow } from "@/ui/header/HeaderActionsRow";
import { HeaderIconButton } from "@/ui/header/HeaderIconButton";
import { HeaderMenu } from "@/ui/header/HeaderMenu";
import { ScreenHeader } from "@/ui/header/ScreenHeader";
import { HelpButton } from "@/ui/help/HelpButton";
import { useColors } from "@/ui/theme/theme";
import { useEventsHeaderStore } from "./eventsHeaderActions";
import { useTrainingPlanLink } from "./useTrainingPlanLink";

type PlanLink = ReturnType<typeof useTrainingPlanLink>;

export function EventsHeader() {
  const { t } = useTranslation();
  const plan = useTrainingPlanLink();
  const showsPlanButton = useEventsHeaderStore((state) => state.showsPlanButton);
  return (
    <ScreenHeader
      title={t("events.title")}
      right={
        <HeaderActionsRow roomFor={3}>
          <HelpButton sheetKey="events" />
          {!showsPlanButton && <PlanButton plan={plan} />}
          <EventsMenu plan={plan} />
        </HeaderActionsRow>
      }
    />
  );
}

function PlanButton({ plan }: { plan: PlanLink }) {
  const { t } = useTranslation();
  const { sub } = useColors();
  const Icon = plan.isActive ? Clipboard : Sparkles;
  return (
    <HeaderIconButton
      icon={<Icon size={22} color={sub} />}
      accessibilityLabel={t(
        plan.isActive ? "events.openActivePlan" : "events.generateTrainingPlan",
      )}
      onPress={plan.open}
    />
  );
}

function EventsMenu({ plan }: { plan: PlanLink }) {
  const { t } = useTranslation();
  const { onSync, onOpenMode } = useEventsHeaderStore();
  const icon = { size: 18, color: useColors().sub };
  const PlanIcon = plan.isActive ? Clipboard : Sparkles;
  const sync = onSync && {
    label: t("events.syncFromIntervals"),
    icon: <RefreshCw {...icon} />,
    onPress: onSync,
  };
  const planItems = [
    { label: t(plan.labelKey), icon: <PlanIcon {...icon} />, onPress: plan.open },
    {
      label: t("trainings.history.title"),
      icon: <History {...icon} />,
      onPress: () => router.push("/training-plans"),
    },
  ];
  const modeItems = [
    {
      label: t("recoveryMode.menuLabelWorkout"),
      icon: <Moon {...icon} />,
      onPress: () => onOpenMode("recovery"),
      separatorBefore: true,
    },
    {
      label: t("preEventMode.menuLabel"),
      icon: <Flag {...icon} />,
      onPress: () => onOpenMode("preEvent"),
    },
  ];
  return (
    <HeaderMenu showProfile extraItems={[...(sync ? [sync] : []), ...planItems, ...modeItems]} />
  );
}
