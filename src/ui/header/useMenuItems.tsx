import type { ParseKeys } from "i18next";
import type { LucideIcon } from "lucide-react-native";
import { useMemo } from "react";
import { useTranslation } from "react-i18next";
import type { MenuItem } from "@/ui/overlays/DropdownMenuHost";
import { useColors } from "@/ui/theme/theme";
import { useStableCallback } from "@/ui/useStableCallback";

export interface MenuAction extends Pick<MenuItem, "destructive" | "separatorBefore"> {
  labelKey: ParseKeys;
  Icon: LucideIcon;
}

/**
 * The menu of a screen's header, with those of its actions that have something to run now. The items
 * are the same ones until others are offered: a form is drawn at each keystroke, and its header need
 * not be.
 *
 *     const menuItems = useMenuItems(MENU, { edit, remove: canDelete && remove });
 *     const header = useCallback(() => <DetailHeader menuItems={menuItems} />, [menuItems]);
 *     useHeaderMenu(useNavigation(), () => ({ header }));
 */
export function useMenuItems<Action extends string>(
  menu: Readonly<Record<Action, MenuAction>>,
  runs: Readonly<Record<Action, (() => unknown) | false | null | undefined>>,
): readonly MenuItem[] {
  const { t } = useTranslation();
  const { sub, dangerStrong } = useColors();
  const run = useStableCallback((action: Action) => {
    const runNow = runs[action];
    if (runNow) runNow();
  });
  const offered = (Object.keys(menu) as Action[]).filter((action) => runs[action]).join();
  return useMemo(
    () =>
      (offered.split(",").filter(Boolean) as Action[]).map((action) => {
        const { labelKey, Icon, ...look } = menu[action];
        return {
          ...look,
          label: t(labelKey),
          icon: <Icon size={18} color={look.destructive ? dangerStrong : sub} />,
          onPress: () => run(action),
        };
      }),
    [offered, menu, t, sub, dangerStrong, run],
  );
}
