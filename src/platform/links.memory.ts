import type { Links } from "./links.types";

/** The addresses opened so far, "app-settings" among them; a test empties the list when it starts. */
export const openedLinks: string[] = [];

let canOpen = true;

export const links: Links = {
  open: async (url) => open(url),
  openAppSettings: async () => open("app-settings"),
};

export function setCanOpenLinks(next: boolean) {
  canOpen = next;
}

function open(address: string): boolean {
  if (canOpen) openedLinks.push(address);
  return canOpen;
}
