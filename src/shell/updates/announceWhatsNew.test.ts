import { mergeTexts } from "@/i18n/i18n";
import { useNotificationStore } from "@/notifications/center/useNotificationStore";
import { appInfo } from "@/platform/appInfo.memory";
import { announceWhatsNew, compareVersions } from "./announceWhatsNew";
import { useWhatsNewStore } from "./useWhatsNewStore";

const NOTES = ["1.45.0", "1.44.0", "1.43.0", "1.42.0", "1.41.1", "1.41.0", "1.40.0", "1.9.0"];

appInfo.configVersion = null;

function setNotes(versions: readonly string[]) {
  const entries = versions.map((version) => ({ version, items: [`new in ${version}`, "faster"] }));
  mergeTexts("en", { whatsNew: { entries } });
}

/** Starts the app and gives the notices that it posted, each with the versions that it lists. */
function startVersion(version: string, lastSeenVersion: string | null) {
  appInfo.nativeVersion = version;
  useNotificationStore.setState({ entries: [] });
  useWhatsNewStore.setState({ lastSeenVersion });
  announceWhatsNew();
  const { entries } = useNotificationStore.getState();
  announceWhatsNew();
  expect(useNotificationStore.getState().entries).toEqual(entries);
  expect(useWhatsNewStore.getState().lastSeenVersion).toBe(version || lastSeenVersion);
  return entries.map(({ title, body }) => [title, ...(body.match(/^[\d.]+$/gm) ?? [])]);
}

test.each([
  ["a new installation", "1.44.0", null, []],
  ["the same version", "1.44.0", "1.44.0", []],
  ["an unknown version", "", "1.44.0", []],
  ["an update", "1.44.0", "1.42.0", [["What's New · 1.44.0", "1.44.0", "1.43.0"]]],
  [
    "an update over many versions",
    "1.44.0",
    "1.9.0",
    [["What's New · 1.44.0", "1.44.0", "1.43.0", "1.42.0", "1.41.1", "1.41.0"]],
  ],
  ["an update without notes", "1.44.1", "1.44.0", [["What's New · 1.44.1", "1.44.1"]]],
  ["a version older than all notes", "1.8.0", "1.7.0", []],
])("the first start of %s", (_case, version, lastSeen, notices) => {
  setNotes(NOTES);
  expect(startVersion(version, lastSeen)).toEqual(notices);
});

test("a notice lists what changed in each version", () => {
  setNotes(["1.2.0", "1.1.0"]);
  startVersion("1.2.0", "1.0.0");
  expect(useNotificationStore.getState().entries[0]?.body).toBe(
    "1.2.0\n• new in 1.2.0\n• faster\n\n1.1.0\n• new in 1.1.0\n• faster",
  );
  setNotes([]);
  expect(startVersion("1.3.0", "1.2.0")).toEqual([]);
});

test.each([
  ["1.10.0", "1.9.0", 1],
  ["1.6", "1.6.0", 0],
  ["1.6.0-beta", "1.6.1", -1],
  ["x.2", "0.1.9", 1],
])("%s against %s", (first, second, sign) => {
  expect(Math.sign(compareVersions(first, second))).toBe(sign);
});
