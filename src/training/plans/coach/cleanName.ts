import { cutText } from "@/values/cutText";

/** For a name that somebody may have written to look like the end of its quotes. */
export function cleanName(name: string): string {
  const harmless = name
    .replaceAll("<<<", "< < <")
    .replaceAll(">>>", "> > >")
    .replace(/[\s"]+/g, " ");
  return cutText(harmless.trim(), 80);
}
