import { QueryClient } from "@tanstack/react-query";

/** What the app keeps of network replies and other answers, for hooks and for code outside them. */
export const queryClient = new QueryClient({
  defaultOptions: {
    queries: { retry: false, networkMode: "always" },
    mutations: { networkMode: "always" },
  },
});
