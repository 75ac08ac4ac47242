import { createPersistedStore } from "@/platform/storage/createPersistedStore";

/** The notices that the user can switch off. */
export const SYSTEM_NOTICE_KINDS = ["backup"] as const;
type SystemNoticeKind = (typeof SYSTEM_NOTICE_KINDS)[number];

interface SystemNoticeState {
  disabled: SystemNoticeKind[];
  setEnabled: (kind: SystemNoticeKind, enabled: boolean) => void;
}

export const useSystemNoticeStore = createPersistedStore<SystemNoticeState>({
  key: "system-notice-storage",
  create: (set) => ({
    disabled: [],
    setEnabled: (kind, enabled) =>
      set(({ disabled }) => {
        const others = disabled.filter((other) => other !== kind);
        return { disabled: enabled ? others : [...others, kind] };
      }),
  }),
});

/** Wait for the store's `restored` first: until then nothing counts as switched off. */
export function isSystemNoticeEnabled(kind: string): boolean {
  return !useSystemNoticeStore.getState().disabled.some((disabled) => disabled === kind);
}
