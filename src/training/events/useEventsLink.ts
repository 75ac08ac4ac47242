import { useRoute } from "expo-router/react-navigation";
import { useLayoutEffect } from "react";
import { useRouteParams } from "@/ui/screen/useRouteParams";
import { useStableCallback } from "@/ui/useStableCallback";

/** What a link to the events tab can ask for. */
interface EventsRouteParams {
  tab?: "events" | "sessions";
  /** Opens the form for a new one. */
  add?: "event" | "session";
  /** The id of a session to edit. */
  editSession?: string;
}

/** The values of each link are an object of their own, which comes back with the browser's history. */
const followed = new WeakSet<object>();

/**
 * Follows each link to the tab once, also one that is the same as the last. The tab stays open, and
 * the values of a link are there long after it was followed.
 */
export function useEventsLink(follow: (params: EventsRouteParams) => void): void {
  const link = useRoute().params;
  const params = useRouteParams();
  const followOnce = useStableCallback(() => {
    if (!link || followed.has(link)) return;
    followed.add(link);
    follow(params as EventsRouteParams);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new link starts a run.
  useLayoutEffect(followOnce, [link]);
}
