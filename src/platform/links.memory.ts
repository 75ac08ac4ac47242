import type { Links } from "./links.types";

/** The addresses opened so far, "app-settings" among them; a test empties the list when it starts. */
export const openedLinks: string[] = [];

export const links: Links = {
  open: async (url) => open(url),
  openAppSettings: async () => open("app-settings"),
};

function open(address: string): boolean {
  openedLinks.push(address);
  return true;
}
