import { useEffect, useLayoutEffect, useRef } from "react";
import { useStableCallback } from "@/ui/useStableCallback";

/**
 * Keeps a screen's navigation options, its header above all, as `build` gives them. Options that are
 * the same objects as before cost nothing: a form that is drawn at each keystroke memoizes its header.
 */
export function useHeaderMenu<Options extends object>(
  navigation: { setOptions(options: Options): void },
  build: () => Options | null,
): void {
  const last = useRef<Options>(null);
  // Setting options draws the navigator anew but not the screen, so this ends.
  useLayoutEffect(() => {
    const options = build();
    if (!options || isSame(options, last.current)) return;
    last.current = options;
    navigation.setOptions(options);
  });

  // A link to an open screen starts it afresh. The screen that it replaces takes the options away, but
  // only after this one has set its own.
  const restore = useStableCallback(() => {
    if (last.current) navigation.setOptions(last.current);
  });
  useEffect(restore, [restore]);
}

function isSame<Options extends object>(options: Options, last: Options | null): boolean {
  const keys = Object.keys(options) as (keyof Options)[];
  return last !== null && keys.every((key) => options[key] === last[key]);
}
