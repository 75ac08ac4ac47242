/** Does the work once for all callers. After a failure the next caller starts it again. */
export function once<Args extends unknown[], Result>(
  work: (...args: Args) => Promise<Result>,
): (...args: Args) => Promise<Result> {
  let result: Promise<Result> | null = null;
  return (...args) => {
    result ??= work(...args).catch((error) => {
      result = null;
      throw error;
    });
    return result;
  };
}
