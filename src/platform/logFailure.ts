/**
 * For work whose failure holds nobody up: `refresh().catch(logFailure("refresh"))`. The log can be
 * read by others, so neither the name nor the error may hold a secret.
 */
export function logFailure(work: string): (error: unknown) => void {
  return (error) => console.warn(`${work} failed`, error);
}
