/*
 * Connects Node's HTTP objects to answerRequest: takes the path, JSON body and session cookie from
 * the request, then writes status, cookie and body to the response. One backend lives in this
 * module's memory, so its data lasts as long as the loaded module. The page of mails is answered
 * here, before the body is read.
 */
import type { IncomingMessage, ServerResponse } from "node:http";
import { answerRequest, createBackend } from "./answerRequest";
import type { Mail } from "./backend.types";

const COOKIE = "a_session_fenmora";

const backend = createBackend();

/** Answers a request whose path begins with "/v1". */
export async function serveBackend(request: IncomingMessage, response: ServerResponse) {
  // "/v1/account?x=1" becomes "/account". The base only serves to parse a relative URL.
  const path = new URL(request.url ?? "", "http://app").pathname.slice("/v1".length);
  if (path === "/mails") {
    response.writeHead(200, { "Content-Type": "text/html; charset=utf-8" });
    return response.end(showMails(backend.mails));
  }
  const { status, body, sessionId } = answerRequest(backend, {
    method: request.method ?? "GET",
    path,
    body: await readBody(request),
    sessionId: new RegExp(`${COOKIE}=([^;]+)`).exec(request.headers.cookie ?? "")?.[1] ?? null,
  });
  // Undefined leaves the cookie alone; null sends an empty one with Max-Age=0, which makes the
  // browser drop it.
  if (sessionId !== undefined) {
    const lifetime = sessionId ? "Max-Age=31536000" : "Max-Age=0";
    const cookie = `${COOKIE}=${sessionId ?? ""}; Path=/v1; HttpOnly; SameSite=Lax; ${lifetime}`;
    response.setHeader("Set-Cookie", cookie);
  }
  // The library would read a body where JSON is announced.
  if (status === 204) return response.writeHead(status).end();
  response.writeHead(status, { "Content-Type": "application/json" });
  // JSON.stringify would turn a Buffer into an object listing its bytes.
  response.end(Buffer.isBuffer(body) ? body : JSON.stringify(body));
}

async function readBody(request: IncomingMessage): Promise<Record<string, unknown>> {
  const chunks: Buffer[] = [];
  for await (const chunk of request) chunks.push(chunk);
  return chunks.length > 0 ? JSON.parse(Buffer.concat(chunks).toString()) : {};
}

/** Newest first, with links to press. */
function showMails(mails: readonly Mail[]): string {
  // toReversed copies, so the stored order stays as it was.
  const rows = mails.toReversed().map(({ to, subject, link }) => {
    const address = escapeHtml(link);
    return `<p>${escapeHtml(`${to}: ${subject}`)}<br><a href="${address}">${address}</a></p>`;
  });
  return `<!doctype html><title>Mails</title>${rows.join("") || "<p>No mails yet</p>"}`;
}

function escapeHtml(text: string): string {
  // One pass over the text keeps the "&" of a new entity from being escaped again: "<" becomes
  // "&#60;".
  return text.replace(/[&<>"]/g, (character) => `&#${character.charCodeAt(0)};`);
}
