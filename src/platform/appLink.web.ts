/** In a browser, the app is where its page is. */
export function appLink(path: string): string {
  return `${location.origin}/${path}`;
}
