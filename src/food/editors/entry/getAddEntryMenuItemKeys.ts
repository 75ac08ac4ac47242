import { canRefreshFromOff } from "@/food/editors/product/canRefreshFromOff";

export type AddEntryMenuItemKey = "restore" | "goToDish" | "offRefresh" | "discardDraft";

interface MenuFlags {
  hasWizardSnapshot: boolean;
  /** Whether the edited entry was logged from a dish that still exists. */
  hasSourceDish: boolean;
  barcode: string | null;
  locked: boolean;
  offRefreshBusy: boolean;
  hasDraft: boolean;
  /** Whether a draft is offered, which has a button of its own to discard it. */
  pendingDraft: boolean;
}

/** What the header's menu offers, in its order. */
export function getAddEntryMenuItemKeys(flags: MenuFlags): AddEntryMenuItemKey[] {
  const canRefresh = !flags.locked && !flags.offRefreshBusy && canRefreshFromOff(flags.barcode);
  const keys: (AddEntryMenuItemKey | false)[] = [
    flags.hasWizardSnapshot && "restore",
    flags.hasSourceDish && "goToDish",
    canRefresh && "offRefresh",
    flags.hasDraft && !flags.pendingDraft && "discardDraft",
  ];
  return keys.filter((key) => key !== false);
}
