/** Its message is short and ready to show. */
export class IntervalsIcuError extends Error {
  override name = "IntervalsIcuError";

  constructor(
    message = "intervals.icu request failed",
    /** The HTTP status with which the platform refused. */
    readonly status?: number,
  ) {
    super(message);
  }
}
