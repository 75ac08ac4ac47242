import { create } from "zustand";

export interface ConfirmRequest {
  title: string;
  message: string;
  /** "Delete" without it. */
  confirmLabel?: string;
  /** "Cancel" without it. */
  cancelLabel?: string;
  /** Whether the confirming button is red, as it is without this; otherwise it has the accent. */
  destructive?: boolean;
  /** One switch under the message. */
  toggle?: { label: string; defaultValue: boolean };
}

export interface ConfirmAnswer {
  confirmed: boolean;
  /** Where the switch stood; false without one. */
  toggled: boolean;
}

interface ConfirmStore {
  current: (ConfirmRequest & { id: number }) | null;
  answer: ((answer: ConfirmAnswer) => void) | null;
  _settle(confirmed: boolean, toggled?: boolean): void;
}

/** The question on screen. Code that runs by itself asks nothing while there is one. */
export const useConfirmStore = create<ConfirmStore>((set, get) => ({
  current: null,
  answer: null,
  _settle: (confirmed, toggled = false) => {
    const { answer } = get();
    set({ current: null, answer: null });
    answer?.({ confirmed, toggled });
  },
}));

let lastId = 0;

/** Asks the user. A question that is still open counts as declined and makes room. */
export function confirmWithToggle(request: ConfirmRequest): Promise<ConfirmAnswer> {
  const replaced = useConfirmStore.getState().answer;
  const answer = new Promise<ConfirmAnswer>((resolve) => {
    useConfirmStore.setState({ current: { ...request, id: ++lastId }, answer: resolve });
  });
  replaced?.({ confirmed: false, toggled: false });
  return answer;
}

/**
 * Asks the user and gives whether they confirmed:
 *
 *     const title = t("common.deleteEntryTitle");
 *     if (await confirm({ title, message: t("common.deleteEntryMessage") })) await remove(id);
 */
export async function confirm(request: ConfirmRequest): Promise<boolean> {
  return (await confirmWithToggle(request)).confirmed;
}
