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
  const { locked, offRefreshBusy, barcode } = flags;
  const isOffered: Record<AddEntryMenuItemKey, boolean> = {
    restore: flags.hasWizardSnapshot,
    goToDish: flags.hasSourceDish,
    offRefresh: !locked && !offRefreshBusy && canRefreshFromOff(barcode),
    discardDraft: flags.hasDraft && !flags.pendingDraft,
  };
  return MENU_ORDER.filter((key) => isOffered[key]);
}

const MENU_ORDER: readonly AddEntryMenuItemKey[] = [
  "restore",
  "goToDish",
  "offRefresh",
  "discardDraft",
];
