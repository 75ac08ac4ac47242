import type { SqlDriver } from "../database/sqlDriver.types";

/** Like the phone and the browser; fails when it is called before it has answered. */
export function answerLater(driver: SqlDriver): SqlDriver {
  let isBusy = false;
  const later =
    <Args extends unknown[], Result>(call: (...args: Args) => Result) =>
    async (...args: Args) => {
      if (isBusy) throw new Error("called while busy");
      isBusy = true;
      await new Promise((resolve) => setImmediate(resolve));
      isBusy = false;
      return call.apply(driver, args);
    };
  return {
    run: later(driver.run) as SqlDriver["run"],
    first: later(driver.first),
    all: later(driver.all) as SqlDriver["all"],
    exec: later(driver.exec) as SqlDriver["exec"],
    isInTransaction: later(driver.isInTransaction) as SqlDriver["isInTransaction"],
    close: later(driver.close) as SqlDriver["close"],
  };
}
