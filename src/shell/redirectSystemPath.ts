/**
 * Turns a link of the app's own scheme into the path that it opens. Left to itself, the router drops
 * what follows a `#`, which is the key of a shared link, and mixes up parameters that hold an `&`.
 */
export function redirectSystemPath({ path }: { path: string; initial: boolean }): string {
  return path.replace(/^fenmora:\/*/, "/");
}
