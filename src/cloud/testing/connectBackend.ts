import { appInfo } from "@/platform/appInfo";
import { answerRequest, createBackend } from "../../../e2e/backend/answerRequest";
import * as library from "../loadAppwrite";

/** What a test does to the service; empty at the start. */
export const backend = createBackend();

let sessionId: string | null = null;
let isOnline = true;

export function setOnline(online: boolean) {
  isOnline = online;
}

/** Lets the service's own library talk to a service in memory, and keeps the cookie like a phone. */
export function connectBackend() {
  jest
    .spyOn(library, "loadAppwrite")
    .mockImplementation(async () => require("react-native-appwrite"));
  appInfo.extra = {
    account: {
      endpoint: "https://cloud.test/v1",
      projectId: "fenmora",
      platformId: "app.fenmora",
      notificationsFunctionId: "notifications",
    },
  };
  globalThis.fetch = jest.fn(
    async (address: string, { method = "GET", body }: RequestInit = {}) => {
      if (!isOnline) throw new TypeError("Network request failed");
      const reply = answerRequest(backend, {
        method,
        path: new URL(address).pathname.slice("/v1".length),
        body: JSON.parse(typeof body === "string" ? body : "{}"),
        sessionId,
      });
      if (reply.sessionId !== undefined) sessionId = reply.sessionId;
      const contentType = reply.status === 204 ? null : "application/json";
      return {
        status: reply.status,
        headers: { get: (name: string) => (name === "content-type" ? contentType : null) },
        text: async () => (contentType ? JSON.stringify(reply.body) : ""),
      };
    },
  ) as unknown as typeof fetch;
}
