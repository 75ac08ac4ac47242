import { useRouteNode } from "expo-router/build/Route";
import { useFocusEffect } from "expo-router/react-navigation";
import { startTransition, useCallback, useState } from "react";
import { logFailure } from "@/platform/logFailure";
import { findRoute } from "../LoadedRoute";

/** Beside Today, where the app starts. */
const OTHER_TABS = ["dishes", "events", "stats"];

/** The time that the tab in front has for itself, before the first of them and between two. */
const PAUSE_MS = 3000;

/**
 * The tabs that are drawn behind the one in front, so that their first visit finds them ready. One
 * after another joins them, unless a screen covers the tabs.
 */
export function useTabsDrawnAhead(): readonly string[] {
  const layout = useRouteNode();
  const [drawn, setDrawn] = useState<readonly string[]>([]);

  useFocusEffect(
    useCallback(() => {
      const next = OTHER_TABS[drawn.length];
      if (!next) return;
      const draw = async () => {
        await findRoute(layout, next)?.loadRoute();
        // A touch meanwhile is answered first.
        startTransition(() => setDrawn([...drawn, next]));
      };
      const timer = setTimeout(() => draw().catch(logFailure("Drawing a tab ahead")), PAUSE_MS);
      return () => clearTimeout(timer);
    }, [layout, drawn]),
  );
  return drawn;
}
