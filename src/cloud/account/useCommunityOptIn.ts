import { useQuery } from "@tanstack/react-query";
import { useState } from "react";
import { useDatabase } from "@/db/live/DatabaseProvider";
import { purgeCommunityFoods } from "@/db/tables/communityFoods";
import { logFailure } from "@/platform/logFailure";
import { queryClient } from "@/platform/network/queryClient";
import { getCommunityOptIn, setCommunityOptIn } from "./accountCalls";
import { getSession, setSession } from "./session";
import { useAuth } from "./useAuth";

interface CommunityOptIn {
  /** Whether the account shares foods with others and gets theirs. */
  value: boolean;
  /** Whether a change is being written. */
  isPending: boolean;
  /** Never rejects. */
  set: (value: boolean) => Promise<void>;
}

export function useCommunityOptIn(onError?: () => void): CommunityOptIn {
  const db = useDatabase();
  const { user } = useAuth();
  const [pending, setPending] = useState<boolean | null>(null);
  const queryKey = ["community", "optIn", user?.$id];
  const { data: stored } = useQuery(
    { queryKey, queryFn: getCommunityOptIn, enabled: user !== null, staleTime: 60_000 },
    queryClient,
  );

  async function set(value: boolean) {
    setPending(value);
    try {
      await setCommunityOptIn(value);
    } catch {
      setPending(null);
      onError?.();
      return;
    }
    // A load under way would bring the former value back.
    void queryClient.cancelQueries({ queryKey });
    queryClient.setQueryData(queryKey, value);
    rememberOptIn(value);
    setPending(null);
    // The next sync removes what is left.
    if (!value) await purgeCommunityFoods(db).catch(logFailure("Removing community foods"));
  }

  return {
    value: pending ?? stored ?? user?.prefs.communityOptIn === true,
    isPending: pending !== null,
    set,
  };
}

/** For the next start without a network. */
function rememberOptIn(communityOptIn: boolean) {
  const account = getSession();
  if (account) setSession({ ...account, prefs: { ...account.prefs, communityOptIn } });
}
