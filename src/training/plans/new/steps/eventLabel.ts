import type { EventRecord } from "@/records/eventRecord";
import { fmtShortDate } from "@/values/dates";

/** Such as "City 10k · Mar 14". */
export function eventLabel({ name, date }: EventRecord, locale: string): string {
  return `${name} · ${fmtShortDate(date, locale)}`;
}
