/**
 * A link that opens the app at a path. Without the third slash, the path's beginning would be read
 * as the name of a host.
 */
export function appLink(path: string): string {
  return `fenmora:///${path}`;
}
