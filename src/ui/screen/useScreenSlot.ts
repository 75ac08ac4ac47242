import { useFocusEffect } from "expo-router/react-navigation";
import { useCallback, useEffect, useState } from "react";
import type { StoreApi } from "zustand";
import { useStableCallback } from "@/ui/useStableCallback";

/** Who filled a store last. A screen that has lost its store must not clear it. */
const owners = new WeakMap<object, object>();

/**
 * Puts a screen's fields into a store that several screens share, from its focus to its blur. The
 * next screen often comes first: it takes the store over, and the former one clears nothing.
 */
export function useScreenSlot<Fields extends object>(
  store: Pick<StoreApi<Fields>, "getState" | "setState">,
  fields: Fields,
  emptyFields: Fields,
): void {
  const [owner] = useState(() => ({}));

  const clear = useStableCallback(() => store.setState(emptyFields));
  const publish = useStableCallback(() => {
    const current = store.getState();
    const keys = Object.keys(fields) as (keyof Fields)[];
    if (keys.some((key) => fields[key] !== current[key])) store.setState(fields);
  });

  useFocusEffect(
    useCallback(() => {
      owners.set(store, owner);
      publish();
      return () => {
        if (owners.get(store) !== owner) return;
        owners.delete(store);
        clear();
      };
    }, [store, owner, publish, clear]),
  );

  useEffect(() => {
    if (owners.get(store) === owner) publish();
  });
}
