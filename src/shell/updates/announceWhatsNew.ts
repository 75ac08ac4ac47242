import { i18n } from "@/i18n/i18n";
import { useNotificationStore } from "@/notifications/center/useNotificationStore";
import { getAppVersion } from "./getAppVersion";
import { useWhatsNewStore } from "./useWhatsNewStore";

interface ReleaseNotes {
  version: string;
  items: string[];
}

const MAX_WHATS_NEW_ENTRIES = 5;

/**
 * Tells an updated app's user what has changed, and remembers the version. Only for restored
 * stores: before that, every start looks like the first one.
 */
export function announceWhatsNew(): void {
  const appVersion = getAppVersion();
  const { lastSeenVersion, setLastSeenVersion } = useWhatsNewStore.getState();
  if (!appVersion || appVersion === lastSeenVersion) return;
  if (lastSeenVersion !== null) postNotice(lastSeenVersion, appVersion);
  setLastSeenVersion(appVersion);
}

function postNotice(lastSeen: string, appVersion: string) {
  const entries: unknown = i18n.t("whatsNew.entries", { returnObjects: true });
  if (!Array.isArray(entries)) return;
  const chosen = selectWhatsNewEntries(entries, lastSeen, appVersion);
  if (chosen.length === 0) return;
  const id = `whats-new-${appVersion}`;
  useNotificationStore.getState().addMany([
    {
      id,
      basket: "updates",
      title: `${i18n.t("whatsNew.title")} · ${appVersion}`,
      body: formatWhatsNewBody(chosen),
      createdAt: Date.now(),
      read: false,
      dedupeKey: id,
    },
  ]);
}

/** From notes that have the newest version first. The first chosen one goes by the app's version. */
function selectWhatsNewEntries(
  entries: readonly ReleaseNotes[],
  lastSeen: string,
  appVersion: string,
): ReleaseNotes[] {
  // Texts that are updated from afar can be ahead of the installed app.
  const known = entries.filter(({ version }) => compareVersions(version, appVersion) <= 0);
  const unseen = known.filter(({ version }) => compareVersions(version, lastSeen) > 0);
  const [first, ...others] = unseen.length > 0 ? unseen : known.slice(0, 1);
  if (!first) return [];
  return [{ ...first, version: appVersion }, ...others].slice(0, MAX_WHATS_NEW_ENTRIES);
}

function formatWhatsNewBody(entries: readonly ReleaseNotes[]): string {
  return entries
    .map(({ version, items }) => [version, ...items.map((item) => `• ${item}`)].join("\n"))
    .join("\n\n");
}

/** Above 0 when the first version is the newer one, below 0 when it is the older one. */
export function compareVersions(first: string, second: string): number {
  const [a, b] = [first, second].map((version) =>
    version.split(".").map((part) => Number.parseInt(part, 10) || 0),
  ) as [number[], number[]];
  for (let index = 0; index < Math.max(a.length, b.length); index++) {
    const difference = (a[index] ?? 0) - (b[index] ?? 0);
    if (difference !== 0) return difference;
  }
  return 0;
}
