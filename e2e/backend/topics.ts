/*
 * Lists or changes the topics of one phone, kept as a Set on its Target, so repeating a request
 * changes nothing further.
 */
import type { Session, Target } from "./backend.types";

const TOPICS = ["sync", "intervals"];

interface TopicRequest {
  action?: unknown;
  targetId?: unknown;
  topicId?: unknown;
}

/** The function that says what push messages a phone gets. */
export function answerTopics(
  targets: Map<string, Target>,
  caller: Session,
  { action, targetId, topicId }: TopicRequest,
): { status: number; body: object } {
  const target = targets.get(String(targetId));
  // An unknown phone and one of another account get the same answer.
  if (target?.session.account !== caller.account) {
    return { status: 404, body: { error: "The account has no such phone" } };
  }
  // Comes before the topic check because a list request needs no topicId; it gives, for example, {
  // sync: true, intervals: false }.
  if (action === "list") {
    const subscriptions = TOPICS.map((topic) => [topic, target.topics.has(topic)]);
    return { status: 200, body: Object.fromEntries(subscriptions) };
  }
  const topic = TOPICS.find((id) => id === topicId);
  if (!topic) return { status: 400, body: { error: "There is no such topic" } };
  if (action === "subscribe") target.topics.add(topic);
  else target.topics.delete(topic);
  return { status: 200, body: {} };
}
