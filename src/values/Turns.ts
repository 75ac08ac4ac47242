export type MaybePromise<Value> = Value | Promise<Value>;

type Job<Result> = () => MaybePromise<Result>;
/** Tidies up after a failed job before the next one starts. Must not throw. */
type AfterFailure = (error: unknown) => MaybePromise<void>;

/** Runs jobs one at a time, in the order in which they came; at once when none is running. */
export class Turns {
  private isBusy = false;
  private readonly waiting: (() => void)[] = [];

  take<Result>(job: Job<Result>, afterFailure?: AfterFailure): Promise<Result> {
    if (!this.isBusy) return this.start(job, afterFailure);
    return new Promise((resolve) => {
      this.waiting.push(() => resolve(this.start(job, afterFailure)));
    });
  }

  private start<Result>(job: Job<Result>, afterFailure?: AfterFailure): Promise<Result> {
    this.isBusy = true;
    let outcome: MaybePromise<Result>;
    try {
      outcome = job();
    } catch (error) {
      return this.fail(error, afterFailure);
    }
    if (!isPromise(outcome)) {
      this.isBusy = false;
      return Promise.resolve(outcome);
    }
    return outcome.then(
      (result) => {
        this.startWaiting();
        return result;
      },
      (error) => this.fail(error, afterFailure),
    );
  }

  private async fail(error: unknown, afterFailure?: AfterFailure): Promise<never> {
    await afterFailure?.(error);
    this.startWaiting();
    throw error;
  }

  /** A loop, because jobs that answer at once would otherwise pile up on the call stack. */
  private startWaiting() {
    this.isBusy = false;
    while (!this.isBusy) {
      const next = this.waiting.shift();
      if (!next) return;
      next();
    }
  }
}

function isPromise<Value>(value: MaybePromise<Value>): value is Promise<Value> {
  return typeof (value as Promise<Value> | null | undefined)?.then === "function";
}
