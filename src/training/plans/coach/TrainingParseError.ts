/** A coach's reply that holds no usable week. */
export class TrainingParseError extends Error {
  override name = "TrainingParseError";
  readonly received: number;
  readonly dropped: number;

  constructor(
    readonly kind: "json" | "no_sessions" | "hours",
    /** Written for the AI. */
    readonly errors: readonly string[],
    { received, dropped } = { received: 0, dropped: 0 },
  ) {
    super(`Training response rejected (${kind}): ${errors.join("; ")}`);
    this.received = received;
    this.dropped = dropped;
  }
}
