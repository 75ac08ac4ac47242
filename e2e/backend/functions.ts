import type { Backend, Session } from "./backend.types";
import { answerCommunity } from "./community";
import { answerShare } from "./share";
import { answerSync } from "./sync";
import { answerTopics } from "./topics";

/** The status and the body of the reply. What a function throws is a failed execution. */
interface Answer {
  status: number;
  body: object;
}

// biome-ignore lint/suspicious/noExplicitAny: each function reads its own requests.
type Request = any;

/** Functions for who is signed in, by their ids. */
export const functions: Record<
  string,
  (request: Request, backend: Backend, caller: Session) => Answer
> = {
  sync: (request, _, { account }) => ok(answerSync(account.cloud, request)),
  community: (request, { accounts }, { account }) => {
    const takesPart = ({ prefs }: typeof account) => prefs.communityOptIn === true;
    const clouds = [...accounts.values()].filter(takesPart).map(({ cloud }) => cloud);
    return ok(answerCommunity(clouds, takesPart(account), request));
  },
  notifications: (request, { targets }, caller) => answerTopics(targets, caller, request),
};

/** Functions for everyone. */
export const openFunctions: Record<string, (request: Request, backend: Backend) => Answer> = {
  share: (request, { shares }) => answerShare(shares, request),
};

function ok(body: object): Answer {
  return { status: 200, body };
}
