import type { ParseKeys } from "i18next";

/** The texts of a run: what went wrong, what it is doing, what it left out. */
export const I18N = {
  noProvider: "trainings.generate.noProvider",
  noIntervals: "trainings.generate.noIntervals",
  planEnded: "trainings.generate.planEnded",
  noWeek: "trainings.generate.noWeek",
  intervals: "trainings.generate.intervalsError",
  parse: "trainings.generate.parseError",
  partialWrite: "trainings.generate.partialWrite",
  cancelled: "trainings.generate.cancelled",
  generating: "trainings.generate.generating",
  retrying: "trainings.generate.retrying",
  writing: "trainings.generate.writing",
  dslDropped: "trainings.generate.dslDropped",
} as const satisfies Record<string, ParseKeys>;

type FailureCode = Exclude<keyof typeof I18N, "generating" | "retrying" | "writing" | "dslDropped">;

interface FailureDetails {
  /** What a service said of it. */
  detail?: string | null;
  weekIndex?: number | null;
}

/** Why a run failed, with the text that tells the user. */
export class TrainingGenerateError extends Error {
  readonly code: FailureCode | "ai";
  readonly i18nKey: ParseKeys;
  readonly detail: string | null;
  readonly weekIndex: number | null;

  /** An AI service has many ways to fail, each with a text of its own. */
  constructor(code: "ai", details: FailureDetails & { i18nKey: ParseKeys });
  constructor(code: FailureCode, details?: FailureDetails);
  constructor(
    code: FailureCode | "ai",
    { detail, weekIndex, i18nKey }: FailureDetails & { i18nKey?: ParseKeys } = {},
  ) {
    super(detail ? `${code}: ${detail}` : code);
    this.name = "TrainingGenerateError";
    this.code = code;
    this.i18nKey = i18nKey ?? I18N[code as FailureCode];
    this.detail = detail || null;
    this.weekIndex = weekIndex ?? null;
  }
}
