import { createContext, type ReactNode, useContext, useMemo, useState } from "react";
import { create } from "zustand";
import { SimulationBasketFab } from "@/food/basket/SimulationBasketFab";
import { type ActionSheetItem, ActionsSheet } from "@/ui/overlays/ActionsSheet";
import { useScreenSlot } from "@/ui/screen/useScreenSlot";
import { useLastGiven } from "@/ui/useLastGiven";
import { useStableCallback } from "@/ui/useStableCallback";

/** What the centre add button does on a screen. */
interface FabConfig {
  /** What its sheet offers. */
  actions: readonly ActionSheetItem[];
  /** Runs on a press in place of opening the sheet. */
  onPress?: () => void;
  onLongPress?: () => void;
}

const useFabStore = create<{ config: FabConfig | null }>(() => ({ config: null }));

/**
 * Sets what the add button does while the calling screen has focus; null leaves it without use.
 *
 *     useFab({ actions: useFabActions(["createDish"]), onLongPress: () => router.push("/add-dish") });
 */
export function useFab(config: FabConfig | null): void {
  const actions = config?.actions;
  const onPress = useStableHandler(config?.onPress);
  const onLongPress = useStableHandler(config?.onLongPress);
  // A new one makes the whole host draw, so it is only made for something else on offer.
  const offered = useMemo(
    () => (actions ? { actions, onPress, onLongPress } : null),
    [actions, onPress, onLongPress],
  );
  useScreenSlot(useFabStore, { config: offered }, { config: null });
}

function useStableHandler(handler: (() => void) | undefined) {
  const run = useStableCallback(() => handler?.());
  return handler && run;
}

interface Host {
  /** Null while the screen in front offers nothing. */
  config: FabConfig | null;
  openActionsSheet(): void;
}

const HostContext = createContext<Host | null>(null);

export function useFABHost(): Host {
  const host = useContext(HostContext);
  if (!host) throw new Error("useFABHost must be used within FABHost");
  return host;
}

/** Shows the actions of the centre add button, and the simulation basket's own button. */
export function FABHost({ children }: { children: ReactNode }) {
  const config = useFabStore((state) => state.config);
  const [isOpen, setIsOpen] = useState(false);
  if (isOpen && !config) setIsOpen(false);
  // A sheet on its way out keeps its rows, although the next screen has brought its own.
  const actions = useLastGiven(isOpen && config ? config.actions : null) ?? [];

  const host = useMemo(
    () => ({ config, openActionsSheet: () => setIsOpen(config !== null) }),
    [config],
  );
  return (
    <HostContext.Provider value={host}>
      {children}
      <SimulationBasketFab />
      <ActionsSheet visible={isOpen} actions={actions} onClose={() => setIsOpen(false)} />
    </HostContext.Provider>
  );
}
