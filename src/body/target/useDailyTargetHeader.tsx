import { useNavigation } from "expo-router";
import type { LucideIcon } from "lucide-react-native";
import Calculator from "lucide-react-native/icons/calculator";
import Trash2 from "lucide-react-native/icons/trash-2";
import Undo2 from "lucide-react-native/icons/undo-2";
import { useCallback } from "react";
import { useTranslation } from "react-i18next";
import { HeaderActionsRow } from "@/ui/header/HeaderActionsRow";
import { HeaderBackButton } from "@/ui/header/HeaderBackButton";
import { ScreenHeader } from "@/ui/header/ScreenHeader";
import { useHeaderMenu } from "@/ui/header/useHeaderMenu";
import { HelpButton } from "@/ui/help/HelpButton";
import { DropdownMenu } from "@/ui/overlays/DropdownMenu";
import { useColors } from "@/ui/theme/theme";
import { useStableCallback } from "@/ui/useStableCallback";

const ICONS = { reset: Calculator, restore: Undo2, useComputed: Trash2 } satisfies Record<
  string,
  LucideIcon
>;

type Action = keyof typeof ICONS;

/** Where the form can go back to. What is null is not offered. */
type TargetActions = Record<Action, (() => unknown) | null>;

export function useDailyTargetHeader(actions: TargetActions) {
  const onPress = useStableCallback((action: Action) => actions[action]?.());
  const offered = (Object.keys(ICONS) as Action[]).filter((action) => actions[action]).join();
  // The same one until it changes: the form is drawn anew at each keystroke.
  const header = useCallback(
    () => <DailyTargetHeader offered={offered} onPress={onPress} />,
    [offered, onPress],
  );
  useHeaderMenu(useNavigation(), () => ({ header }));
}

interface DailyTargetHeaderProps {
  /** With commas in between. */
  offered: string;
  onPress: (action: Action) => void;
}

function DailyTargetHeader({ offered, onPress }: DailyTargetHeaderProps) {
  const { t } = useTranslation();
  const { sub } = useColors();
  const items = (offered.split(",").filter(Boolean) as Action[]).map((action) => {
    const Icon = ICONS[action];
    return {
      label: t(`dailyTarget.${action}`),
      icon: <Icon size={18} color={sub} />,
      onPress: () => onPress(action),
      separatorBefore: action === "useComputed",
    };
  });
  return (
    <ScreenHeader
      title={t("dailyTarget.title")}
      left={<HeaderBackButton />}
      right={
        <HeaderActionsRow>
          <HelpButton sheetKey="dailyTarget" />
          {items.length > 0 && (
            <DropdownMenu items={items} accessibilityLabel={t("dailyTarget.moreActions")} />
          )}
        </HeaderActionsRow>
      }
    />
  );
}
