import type { AppwriteException, Client, Payload } from "react-native-appwrite";
import { appInfo } from "@/platform/appInfo";

/**
 * Stands in for a client's own `call` where replies are JSON. That one reads and writes JSON letter by
 * letter in JavaScript: with years of records in a call, the app would stand still for seconds.
 */
export function callWithNativeJson(
  { headers: clientHeaders, config }: Client,
  Failure: typeof AppwriteException,
): Client["call"] {
  return async (method, url, headers, params: Payload = {}) => {
    const response = await fetch(url.toString(), {
      method: method.toUpperCase(),
      headers: {
        ...clientHeaders,
        ...headers,
        Origin: `appwrite-${appInfo.platform}://${config.platform}`,
      },
      credentials: "include",
      body: JSON.stringify(params),
    });
    const text = await response.text();
    const isJson = response.headers.get("content-type")?.includes("application/json");
    const reply = isJson ? JSON.parse(text) : { message: text };
    if (response.status >= 400) throw new Failure(reply.message, response.status, reply.type, text);
    return reply;
  };
}
