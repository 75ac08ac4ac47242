import { useNavigation } from "expo-router";
import Calculator from "lucide-react-native/icons/calculator";
import Trash2 from "lucide-react-native/icons/trash-2";
import Undo2 from "lucide-react-native/icons/undo-2";
import { useCallback } from "react";
import { useTranslation } from "react-i18next";
import { HeaderActionsRow } from "@/ui/header/HeaderActionsRow";
import { HeaderBackButton } from "@/ui/header/HeaderBackButton";
import { ScreenHeader } from "@/ui/header/ScreenHeader";
import { useHeaderMenu } from "@/ui/header/useHeaderMenu";
import { useMenuItems } from "@/ui/header/useMenuItems";
import { HelpButton } from "@/ui/help/HelpButton";
import { DropdownMenu } from "@/ui/overlays/DropdownMenu";

const MENU = {
  reset: { labelKey: "dailyTarget.reset", Icon: Calculator },
  restore: { labelKey: "dailyTarget.restore", Icon: Undo2 },
  useComputed: { labelKey: "dailyTarget.useComputed", Icon: Trash2, separatorBefore: true },
} as const;

/** Where the form can go back to. What is null is not offered. */
type TargetActions = Record<keyof typeof MENU, (() => unknown) | null>;

export function useDailyTargetHeader(actions: TargetActions) {
  const { t } = useTranslation();
  const items = useMenuItems(MENU, actions);
  const header = useCallback(
    () => (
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
    ),
    [t, items],
  );
  useHeaderMenu(useNavigation(), () => ({ header }));
}
