import { useLayoutEffect } from "react";

/** Keeps a screen's navigation options, its header above all, as `build` gives them. */
export function useHeaderMenu<Options extends object>(
  navigation: { setOptions(options: Options): void },
  build: () => Options | null,
): void {
  // Setting options draws the navigator anew but not the screen, so this ends.
  useLayoutEffect(() => {
    const options = build();
    if (options) navigation.setOptions(options);
  });
}
