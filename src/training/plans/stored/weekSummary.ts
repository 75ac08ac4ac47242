import type { PlanSport } from "@/records/planSports";
import { isObject, parseObject } from "@/values/parseObject";
import type { SessionStatus } from "@/values/sessionStatus";
import { withDefaults } from "./withDefaults";

export type SummarySport = PlanSport | "other";

/** What really happened in a week of a plan: the content of `summary_json`. */
export interface WeekSummary {
  weekStart: string;
  weekEnd: string;
  /** How many activities are summed up. */
  sessionCount: number;
  totalMinutes: number;
  totalLoad: number;
  /** Weighted by minutes. */
  avgHr: number | null;
  minutesBySport: Partial<Record<SummarySport, number>>;
  /** The oldest first. */
  activities: SummaryActivity[];
  planned: {
    total: number;
    done: number;
    missed: number;
    upcoming: number;
    items: SummaryPlannedItem[];
  };
  /** The coach's look back on the week. */
  aiText?: string;
  /** Empty when it isn't known. */
  generatedAt: string;
}

export interface SummaryActivity {
  /** The activity's id on intervals.icu. */
  id: string;
  date: string | null;
  sport: SummarySport;
  name: string;
  minutes: number;
  distanceKm: number | null;
  load: number | null;
  avgHr: number | null;
  comments: string[];
}

export interface SummaryPlannedItem {
  date: string;
  sport: SummarySport;
  name: string;
  plannedMinutes: number | null;
  status: SessionStatus;
}

/** Null for a text that holds no summary. */
export function parseStoredSummary(text: string | null | undefined): WeekSummary | null {
  const stored = parseObject(text ?? "");
  if (typeof stored?.weekStart !== "string") return null;
  const summary = withDefaults(stored, { ...BLANK_SUMMARY, weekStart: stored.weekStart });
  const planned = withDefaults({ ...summary.planned }, BLANK_PLANNED);
  return {
    ...summary,
    activities: recordsIn(summary.activities, BLANK_ACTIVITY).map((activity) => ({
      ...activity,
      comments: activity.comments.filter((comment) => typeof comment === "string"),
    })),
    planned: { ...planned, items: recordsIn(planned.items, BLANK_ITEM) },
    aiText: typeof stored.aiText === "string" ? stored.aiText : undefined,
  };
}

const BLANK_PLANNED: WeekSummary["planned"] = {
  total: 0,
  done: 0,
  missed: 0,
  upcoming: 0,
  items: [],
};

const BLANK_SUMMARY: Omit<WeekSummary, "weekStart"> = {
  weekEnd: "",
  sessionCount: 0,
  totalMinutes: 0,
  totalLoad: 0,
  avgHr: null,
  minutesBySport: {},
  activities: [],
  planned: BLANK_PLANNED,
  generatedAt: "",
};

const BLANK_ACTIVITY: SummaryActivity = {
  id: "",
  date: null,
  sport: "other",
  name: "",
  minutes: 0,
  distanceKm: null,
  load: null,
  avgHr: null,
  comments: [],
};

const BLANK_ITEM: SummaryPlannedItem = {
  date: "",
  sport: "other",
  name: "",
  plannedMinutes: null,
  status: "planned",
};

function recordsIn<Fields extends object>(list: readonly unknown[], defaults: Fields): Fields[] {
  return list.filter(isObject).map((record) => withDefaults(record, defaults));
}
