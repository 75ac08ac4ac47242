import { type RouteNode, useRouteNode } from "expo-router/build/Route";
import { type ReactNode, useEffect, useState } from "react";

interface LoadedRouteProps {
  /** The route's name in the layout that draws it. */
  name: string;
  children: ReactNode;
}

/**
 * Draws a screen once its code is there, which a browser loads when the screen is first shown. The
 * router would wait by suspending, and React then holds every new screen back for 300 ms.
 */
export function LoadedRoute({ name, children }: LoadedRouteProps) {
  const node = findRoute(useRouteNode(), name);
  const [isReady, setIsReady] = useState(() => !node || !isLoading(node));

  useEffect(() => {
    if (isReady || !node) return;
    // After a failure too: the router shows it.
    const settle = () => setIsReady(true);
    Promise.resolve(node.loadRoute()).then(settle, settle);
  }, [isReady, node]);

  return isReady ? children : null;
}

export function findRoute(layout: RouteNode | null, name: string): RouteNode | undefined {
  return layout?.children.find(({ route }) => route === name);
}

function isLoading(node: RouteNode): boolean {
  return "then" in node.loadRoute();
}
