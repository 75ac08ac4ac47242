import type { Page, Request, Route } from "playwright-core";

interface PlatformItem {
  id: string | number;
  start_date_local: string;
  [field: string]: unknown;
}

export interface PlatformAccount {
  apiKey: string;
  athleteId: string;
  /** Completed activities, as the platform sends them. */
  activities: PlatformItem[];
  /** Races and planned workouts, as the platform sends them. */
  calendar: PlatformItem[];
  /** The chat of the activities, which all have the same one. */
  messages?: { id: number; content: string }[];
  /** Nobody may change the calendar. */
  refusesWrites?: boolean;
}

/** What the platform sends, or the status with which it refuses the request. */
type Reply = object | number;

const UNAUTHORIZED = 401;
const UNAVAILABLE = 503;

/** Answers for intervals.icu, which knows this account only. What changes in it is sent from then on. */
export async function serveTrainingPlatform(page: Page, account: PlatformAccount): Promise<void> {
  const authorization = `Basic ${btoa(`API_KEY:${account.apiKey}`)}`;
  const answer = (route: Route, reply: Reply) =>
    route.fulfill({
      status: typeof reply === "number" ? reply : 200,
      headers: {
        "access-control-allow-origin": "*",
        "access-control-allow-headers": "authorization, content-type",
        "access-control-allow-methods": "*",
      },
      json: typeof reply === "number" ? { error: "Refused" } : reply,
    });

  await page.route("https://intervals.icu/api/v1/**", (route) => {
    const request = route.request();
    if (request.method() === "OPTIONS") return answer(route, {});
    const isKnown = request.headers().authorization === authorization;
    return answer(route, isKnown ? replyTo(request, account) : UNAUTHORIZED);
  });
}

function replyTo(request: Request, account: PlatformAccount): Reply {
  const { pathname, searchParams } = new URL(request.url());
  const [, , , kind, id, part, partId] = pathname.split("/");
  if (kind === "athlete") {
    if (id !== account.athleteId) return UNAUTHORIZED;
    if (request.method() !== "GET") return changeCalendar(request, account, partId === "bulk");
    return athletePart(account, part, searchParams);
  }
  return chatPart(request, account, part, Number(partId));
}

function athletePart(account: PlatformAccount, part: string | undefined, query: URLSearchParams) {
  const lists = { activities: account.activities, events: account.calendar, wellness: [] };
  const items: PlatformItem[] | undefined = lists[part as keyof typeof lists];
  if (!items) return { id: account.athleteId };
  const [oldest, newest] = [`${query.get("oldest")}`, `${query.get("newest")}`];
  return items.filter(({ start_date_local }) => {
    const day = start_date_local.slice(0, 10);
    return day >= oldest && day <= newest;
  });
}

/** Adds workouts to the calendar, or deletes them from it. */
function changeCalendar(request: Request, account: PlatformAccount, adds: boolean): Reply {
  if (account.refusesWrites) return UNAVAILABLE;
  const items: PlatformItem[] = request.postDataJSON();
  if (adds) {
    const added = items.map((item) => ({ ...item, id: ++lastItemId }));
    account.calendar.push(...added);
    return added;
  }
  const deletedIds = new Set(items.map(({ id }) => id));
  account.calendar = account.calendar.filter(({ id }) => !deletedIds.has(id));
  return {};
}

let lastItemId = 1000;

/** An activity, its intervals, or the messages on it. */
function chatPart(
  request: Request,
  account: PlatformAccount,
  part: string | undefined,
  messageId: number,
): Reply {
  if (part !== "messages") return { icu_chat_id: 1, icu_intervals: [] };
  const { messages = [] } = account;
  if (request.method() === "POST") {
    const id = Math.max(0, ...messages.map((message) => message.id)) + 1;
    account.messages = [...messages, { id, content: request.postDataJSON().content }];
  }
  if (request.method() === "DELETE") {
    account.messages = messages.filter(({ id }) => id !== messageId);
  }
  return account.messages ?? [];
}
