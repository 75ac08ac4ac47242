export const shareLink = {
  title: "Shared link",
  resolving: "Opening shared link…",
  notFoundMessage: "This share link doesn't exist. Check that it was copied completely.",
  expiredMessage: "This share link has expired. Ask the sender to share it again.",
  networkMessage: "Couldn't load the shared item. Check your connection and try again.",
  invalidKeyMessage:
    "This share link is incomplete or damaged (the key is missing or wrong). Ask the sender to share it again.",
  retry: "Try again",
} as const;
