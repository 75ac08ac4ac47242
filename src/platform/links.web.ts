import type { Links } from "./links.types";

export const links: Links = {
  open: async (url) => {
    if (url.startsWith("mailto:")) {
      window.location.href = url;
      return true;
    }
    try {
      const page = window.open(url, "_blank");
      if (page) page.opener = null;
      return page !== null;
    } catch {
      return false;
    }
  },
  // A page has no settings that it could open.
  openAppSettings: async () => false,
};
