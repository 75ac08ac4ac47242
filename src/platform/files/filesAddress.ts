import type { FileRoot } from "./files.types";

/** The address of a path below a root's address. Throws when the path could leave the root. */
export function addressOf(rootUri: string, path: string): string {
  const parts = path.replace(/\/$/, "").split("/");
  if (parts.some((part) => part === "" || part === "." || part === "..")) {
    throw new Error(`Not a path inside the app's folder: "${path}"`);
  }
  // "%2F" in a name must stay a name, and the phone refuses addresses with raw brackets.
  return `${rootUri.replace(/\/$/, "")}/${parts.map(encodeURIComponent).join("/")}`;
}

/** The root and path of an address, or null when it lies below none of the roots. */
export function locateAddress(
  rootUris: Record<FileRoot, string>,
  uri: string,
): { root: FileRoot; path: string } | null {
  for (const root of ["documents", "cache"] as const) {
    const start = `${rootUris[root].replace(/\/$/, "")}/`;
    if (!uri.startsWith(start)) continue;
    try {
      const path = uri.slice(start.length).split("/").map(decodePart).join("/");
      addressOf(rootUris[root], path);
      return { root, path };
    } catch {
      return null;
    }
  }
  return null;
}

function decodePart(part: string): string {
  const name = decodeURIComponent(part);
  if (name.includes("/")) throw new Error(`Not a file name: "${name}"`);
  return name;
}
