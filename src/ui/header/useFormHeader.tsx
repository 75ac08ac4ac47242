import { useNavigation } from "expo-router";
import { useCallback } from "react";
import { HelpButton } from "@/ui/help/HelpButton";
import type { HelpSheetKey } from "@/ui/help/helpSheets";
import { DropdownMenu } from "@/ui/overlays/DropdownMenu";
import type { MenuItem } from "@/ui/overlays/DropdownMenuHost";
import { HeaderActionsRow } from "./HeaderActionsRow";
import { HeaderBackButton } from "./HeaderBackButton";
import { ScreenHeader } from "./ScreenHeader";
import { useHeaderMenu } from "./useHeaderMenu";

interface FormHeader {
  title: string;
  helpKey: HelpSheetKey;
  /** From `useMenuItems`. */
  menuItems: readonly MenuItem[];
}

/** Gives a form its header: the way back, the help, and a menu of what else can be done now. */
export function useFormHeader({ title, helpKey, menuItems }: FormHeader): void {
  const header = useCallback(
    () => (
      <ScreenHeader
        title={title}
        left={<HeaderBackButton />}
        right={
          <HeaderActionsRow>
            <HelpButton sheetKey={helpKey} />
            {menuItems.length > 0 && <DropdownMenu items={menuItems} />}
          </HeaderActionsRow>
        }
      />
    ),
    [title, helpKey, menuItems],
  );
  useHeaderMenu(useNavigation(), () => ({ header }));
}
