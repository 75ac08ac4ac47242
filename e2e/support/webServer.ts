import { readFile } from "node:fs/promises";
import { createServer, type Server } from "node:http";
import { extname, join, normalize } from "node:path";
import { serveBackend } from "../backend/serveBackend";

const CONTENT_TYPES: Record<string, string> = {
  ".html": "text/html; charset=utf-8",
  ".js": "text/javascript; charset=utf-8",
  ".css": "text/css; charset=utf-8",
  ".json": "application/json",
  ".wasm": "application/wasm",
  ".png": "image/png",
  ".ico": "image/x-icon",
  ".ttf": "font/ttf",
};

/** Serves an exported web build, and the account service: every other path is a route of the app. */
export async function startWebServer(folder: string): Promise<{ server: Server; url: string }> {
  const server = createServer(async (request, response) => {
    if (request.url?.startsWith("/v1/")) return serveBackend(request, response);
    const path = normalize(decodeURIComponent(new URL(request.url ?? "/", "http://app").pathname));
    const file = extname(path) ? join(folder, path) : join(folder, "index.html");
    const body = await readFile(file).catch(() => null);
    response.writeHead(body ? 200 : 404, {
      "Content-Type": CONTENT_TYPES[extname(file)] ?? "application/octet-stream",
      "Cross-Origin-Opener-Policy": "same-origin",
      "Cross-Origin-Embedder-Policy": "credentialless",
      // Their names change with their content.
      ...(path.startsWith("/_expo/static/") && { "Cache-Control": "max-age=3600, immutable" }),
    });
    response.end(body);
  });
  await new Promise<void>((resolve) => server.listen(0, "127.0.0.1", resolve));
  const address = server.address();
  if (address === null || typeof address === "string") throw new Error("The server has no port");
  return { server, url: `http://127.0.0.1:${address.port}` };
}
