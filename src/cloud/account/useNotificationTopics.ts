import { useQuery } from "@tanstack/react-query";
import { useRef, useState } from "react";
import { useDatabase } from "@/db/live/DatabaseProvider";
import { useAccountId } from "@/platform/accountId";
import { queryClient } from "@/platform/network/queryClient";
import {
  listTopicSubscriptions,
  subscribeToTopic,
  type TopicSubscriptions,
  unsubscribeFromTopic,
} from "./notificationTopics";
import { reloadRefusedSession } from "./session";
import { usePushTargetStore } from "./usePushTargetStore";

export interface NotificationTopics {
  /** What the server says, under the changes that are on their way to it. */
  subscriptions: TopicSubscriptions;
  isLoading: boolean;
  isError: boolean;
  refetch: () => Promise<unknown>;
  toggle: (topicId: string, isOn: boolean) => Promise<void>;
  /** By the ids of topics: how many changes are on their way. */
  pendingTopics: Readonly<Record<string, number>>;
  /** The topic whose last change failed. */
  toggleErrorTopic: string | null;
  dismissToggleError: () => void;
}

/** Which push messages this phone gets. A switch moves at once, and back if the change fails. */
export function useNotificationTopics(): NotificationTopics {
  const db = useDatabase();
  const accountId = useAccountId();
  const targetId = usePushTargetStore((state) => state.targetId);
  const [changes, setChanges] = useState<TopicSubscriptions>({});
  const [pendingTopics, setPendingTopics] = useState<Record<string, number>>({});
  const [toggleErrorTopic, setToggleErrorTopic] = useState<string | null>(null);
  const latestChange = useRef<Record<string, symbol>>({});
  const { data, isLoading, isError, refetch } = useQuery(
    {
      queryKey: ["notifications", "topics", targetId, accountId],
      queryFn: () =>
        listTopicSubscriptions(targetId ?? "").catch((error) => {
          reloadRefusedSession(db, error);
          throw error;
        }),
      enabled: accountId !== null && targetId !== null,
    },
    queryClient,
  );
  const subscriptions = { ...data, ...changes };

  async function toggle(topicId: string, isOn: boolean) {
    if (!targetId) return;
    const wasOn = subscriptions[topicId] === true;
    const change = Symbol(topicId);
    latestChange.current[topicId] = change;
    const isLatest = () => latestChange.current[topicId] === change;

    setChanges((others) => ({ ...others, [topicId]: isOn }));
    countPending(topicId, 1);
    try {
      await (isOn ? subscribeToTopic : unsubscribeFromTopic)(targetId, topicId);
    } catch (error) {
      reloadRefusedSession(db, error);
      countPending(topicId, -1);
      if (!isLatest()) return;
      setChanges((others) => ({ ...others, [topicId]: wasOn }));
      setToggleErrorTopic(topicId);
      return;
    }
    countPending(topicId, -1);
    if (!isLatest()) return;
    await refetch();
    // Another change may have begun meanwhile.
    if (isLatest()) setChanges(({ [topicId]: _, ...others }) => others);
  }

  function countPending(topicId: string, step: number) {
    setPendingTopics(({ [topicId]: count = 0, ...others }) =>
      count + step > 0 ? { ...others, [topicId]: count + step } : others,
    );
  }

  return {
    subscriptions,
    isLoading,
    isError,
    refetch,
    toggle,
    pendingTopics,
    toggleErrorTopic,
    dismissToggleError: () => setToggleErrorTopic(null),
  };
}
