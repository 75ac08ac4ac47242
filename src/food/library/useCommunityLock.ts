import type { ParseKeys } from "i18next";
import { useAuth } from "@/cloud/account/useAuth";
import { useCommunityOptIn } from "@/cloud/account/useCommunityOptIn";

/** What the user has to do before they see the foods of others; null when they take part. */
export function useCommunityLock(): ParseKeys | null {
  const { user } = useAuth();
  const { value: isOptedIn } = useCommunityOptIn();
  if (!user || !isOptedIn) return "foodLibrary.communityLocked";
  return user.emailVerification ? null : "account.communityNeedsVerification";
}
