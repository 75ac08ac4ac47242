import { router, useIsFocused } from "expo-router";
import { useCallback, useEffect, useRef, useState } from "react";
import { type ResolvedShare, resolveShareId, type ShareError } from "@/cloud/share/resolveShareId";
import { buildRoute } from "@/values/buildRoute";

/** Opens what a short link leads to, in the place of the link's screen. */
export function useResolveShareLink(
  id: string,
  key: string | null,
): { status: "resolving" | ShareError; retry: () => void } {
  const [answer, setAnswer] = useState<ResolvedShare | null>(null);
  const lastAttempt = useRef(0);
  const resolve = useCallback(async () => {
    const attempt = ++lastAttempt.current;
    setAnswer(null);
    const resolved = await resolveShareId(id, key);
    if (attempt === lastAttempt.current) setAnswer(resolved);
  }, [id, key]);

  useEffect(() => {
    resolve();
    return () => void lastAttempt.current++;
  }, [resolve]);

  // Another screen may have been opened over this one meanwhile, and it is the front one that leaves.
  const isInFront = useIsFocused();
  useEffect(() => {
    if (!answer?.ok || !isInFront) return;
    const { type, data } = answer;
    router.replace(buildRoute("/import", { type, data }));
  }, [answer, isInFront]);

  return { status: !answer || answer.ok ? "resolving" : answer.reason, retry: resolve };
}
