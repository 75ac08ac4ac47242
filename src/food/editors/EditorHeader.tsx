import { HeaderActionsRow } from "@/ui/header/HeaderActionsRow";
import { HeaderBackButton } from "@/ui/header/HeaderBackButton";
import { type HeaderStyle, ModeHeader } from "@/ui/header/ModeHeader";
import { HelpButton } from "@/ui/help/HelpButton";
import type { HelpSheetKey } from "@/ui/help/helpSheets";
import { DropdownMenu } from "@/ui/overlays/DropdownMenu";
import type { MenuItem } from "@/ui/overlays/DropdownMenuHost";

interface EditorHeaderProps {
  style: HeaderStyle;
  helpKey: HelpSheetKey;
  /** What can be done with the food or the dish. */
  menuItems: readonly MenuItem[];
  isSaving: boolean;
}

export function EditorHeader({ style, helpKey, menuItems, isSaving }: EditorHeaderProps) {
  return (
    <ModeHeader
      style={style}
      left={<HeaderBackButton disabled={isSaving} />}
      right={
        <HeaderActionsRow>
          <HelpButton sheetKey={helpKey} />
          {menuItems.length > 0 && <DropdownMenu items={menuItems} disabled={isSaving} />}
        </HeaderActionsRow>
      }
    />
  );
}
