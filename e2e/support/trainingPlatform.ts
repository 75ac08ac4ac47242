import type { Page, Route } from "playwright-core";

interface PlatformItem {
  id: string | number;
  start_date_local: string;
  [field: string]: unknown;
}

interface PlatformAccount {
  apiKey: string;
  athleteId: string;
  /** Completed activities, as the platform sends them. */
  activities: PlatformItem[];
  /** Races and planned workouts, as the platform sends them. */
  calendar: PlatformItem[];
}

/** Answers for intervals.icu, which knows this account only. What changes in it is sent from then on. */
export async function serveTrainingPlatform(page: Page, account: PlatformAccount): Promise<void> {
  const { apiKey, athleteId } = account;
  const authorization = `Basic ${btoa(`API_KEY:${apiKey}`)}`;
  const answer = (route: Route, reply: object, status = 200) =>
    route.fulfill({
      status,
      headers: {
        "access-control-allow-origin": "*",
        "access-control-allow-headers": "authorization, content-type",
      },
      json: reply,
    });

  await page.route("https://intervals.icu/api/v1/**", (route) => {
    const request = route.request();
    if (request.method() === "OPTIONS") return answer(route, {});
    const { pathname, searchParams } = new URL(request.url());
    const [, id, list] = /\/athlete\/([^/]+)(?:\/(\w+))?$/.exec(pathname) ?? [];
    if (request.headers().authorization !== authorization || id !== athleteId) {
      return answer(route, { error: "Unauthorized" }, 401);
    }
    const items = { activities: account.activities, events: account.calendar }[`${list}`];
    if (!items) return answer(route, { id: athleteId });
    const [oldest = "", newest = ""] = [searchParams.get("oldest"), searchParams.get("newest")];
    return answer(
      route,
      items.filter(({ start_date_local }) => {
        const day = start_date_local.slice(0, 10);
        return day >= `${oldest}` && day <= `${newest}`;
      }),
    );
  });
}
