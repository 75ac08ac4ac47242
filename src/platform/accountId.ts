import { create } from "zustand";

const useAccountStore = create<{ accountId: string | null }>(() => ({ accountId: null }));

/** The id of the signed-in account, null while nobody is signed in. */
export function getAccountId(): string | null {
  return useAccountStore.getState().accountId;
}

export function useAccountId(): string | null {
  return useAccountStore((state) => state.accountId);
}

export function setAccountId(accountId: string | null): void {
  useAccountStore.setState({ accountId });
}
