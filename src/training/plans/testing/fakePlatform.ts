import { IntervalsIcuError } from "@/training/intervals/api/IntervalsIcuError";
import type { requestIntervals } from "@/training/intervals/api/requestIntervals";

interface CalendarItem {
  id: number;
  external_id?: string;
  start_date_local: string;
  [field: string]: unknown;
}

/** What the platform can refuse: the reads by their place, a write and a deletion of workouts. */
type Request = "activities" | "events" | "wellness" | "messages" | "bulk" | "bulk-delete";

/**
 * An account on intervals.icu, kept in memory. Like the real one it writes over workouts with the same
 * external id, and deletes none when it doesn't know one of them:
 *
 *     jest.mocked(requestIntervals).mockImplementation(platform.answer);
 */
export class FakePlatform {
  calendar: CalendarItem[] = [];
  activities: Record<string, unknown>[] = [];
  /** The chat of an activity, by its id. */
  chats: Record<string, string[]> = {};
  /** The requests that fail, with their HTTP status. */
  refusals: Partial<Record<Request, number>> = {};
  /** Every write, as "created" or "deleted" with the number of workouts. */
  writes: string[] = [];

  answer: typeof requestIntervals = async (_key, path, { body, signal } = {}) => {
    const [request, id = ""] = readPath(path);
    // Whatever the app does with a reply, it must not expect it at once.
    await new Promise(setImmediate);
    const status = this.refusals[request];
    if (signal?.aborted) throw new IntervalsIcuError();
    if (status) throw new IntervalsIcuError(`intervals.icu request failed: ${status}`, status);
    switch (request) {
      case "bulk":
        return this.write(body as CalendarItem[]);
      case "bulk-delete":
        return this.delete((body as CalendarItem[]).map((item) => item.id));
      case "activities":
        return this.activities;
      case "events":
        return this.calendar.filter(({ start_date_local }) => start_date_local >= oldestIn(path));
      case "messages":
        return (this.chats[id] ?? []).map((content, index) => ({ id: index + 1, content }));
      case "wellness":
        return [];
    }
  };

  /** The workouts as "day name", with the ids that the app gave them. */
  workouts(): Record<string, string> {
    return Object.fromEntries(
      this.calendar.map((item) => [
        `${item.external_id}`,
        `${item.start_date_local.slice(0, 10)} ${item.name}`,
      ]),
    );
  }

  private write(items: CalendarItem[]): CalendarItem[] {
    this.writes.push(`created ${items.length}`);
    return items.map((item) => {
      const known = this.calendar.find(({ external_id }) => external_id === item.external_id);
      const written = { ...item, id: known?.id ?? ++this.lastId };
      this.calendar = [...this.calendar.filter((other) => other !== known), written];
      return written;
    });
  }

  private delete(ids: number[]): null {
    if (ids.some((id) => !this.calendar.some((item) => item.id === id))) {
      throw new IntervalsIcuError("intervals.icu request failed: 404", 404);
    }
    this.writes.push(`deleted ${ids.length}`);
    this.calendar = this.calendar.filter(({ id }) => !ids.includes(id));
    return null;
  }

  private lastId = 100;
}

function oldestIn(path: string): string {
  return /oldest=([\d-]+)/.exec(path)?.[1] ?? "";
}

function readPath(path: string): [Request, string?] {
  const [, , id, part = "", bulk] = path.replace(/\?.*/, "").split("/");
  return [(bulk ?? part) as Request, id];
}
