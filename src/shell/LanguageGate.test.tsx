import { act, render, screen } from "@testing-library/react-native";
import { useTranslation } from "react-i18next";
import { Text } from "react-native";
import { upsertProfile } from "@/db/tables/profile";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { withDatabase } from "@/db/testing/withDatabase";
import { useUIStore } from "@/diet/day/useUIStore";
import { useProfileStore } from "@/diet/profile/useProfileStore";
import { changeLanguage } from "@/i18n/i18n";
import { useNotificationStore } from "@/notifications/center/useNotificationStore";
import { appInfo } from "@/platform/appInfo.memory";
import { setAppState } from "@/platform/appState.memory";
import type { Database } from "@/platform/database/database.types";
import { setLanguageCodes } from "@/platform/locales.memory";
import { defaultProfile } from "@/records/defaultProfile";
import { LanguageGate } from "./LanguageGate";
import { useWelcomeSheetStore } from "./openWelcomeIfNeeded";
import { useWhatsNewStore } from "./updates/useWhatsNewStore";

jest.mock("expo-router", () => ({ router: { navigate: jest.fn() } }));

let db: Database;
let seenTexts: string[];

beforeEach(async () => {
  await changeLanguage("en");
  seenTexts = [];
  useProfileStore.setState({ profile: defaultProfile, initialized: false });
  useWelcomeSheetStore.getState().close();
  db = await openAppDatabase();
});

function Screen() {
  const { t } = useTranslation();
  seenTexts.push(t("common.cancel"));
  return <Text>screen</Text>;
}

function startApp() {
  return render(
    <LanguageGate>
      <Screen />
    </LanguageGate>,
    { wrapper: withDatabase(db) },
  );
}

const saveProfile = (fields: object) =>
  upsertProfile(db, { ...defaultProfile, ...fields, updated_at: "2026-03-01T00:00:00.000Z" });

const body = { weight_kg: 70, height_cm: 175, age: 30 };

test.each([
  ["de", null, "Cancel", true],
  ["pl", null, "Anuluj", true],
  ["en", { language: "pl", ...body, age: 0 }, "Anuluj", true],
  ["pl", { language: "en", ...body }, "Cancel", false],
  ["pl", { language: null, ...body }, "Anuluj", false],
  ["pl", { language: "xx", ...body }, "Cancel", false],
])("a device in %s with the profile %j never shows another language", async (...testCase) => {
  const [deviceLanguage, profile, text, isWelcomed] = testCase;
  setLanguageCodes(deviceLanguage);
  if (profile) await saveProfile(profile);
  startApp();
  await screen.findByText("screen");
  await act(async () => {});
  expect(new Set(seenTexts)).toEqual(new Set([text]));
  expect(useWelcomeSheetStore.getState().visible).toBe(isWelcomed);
});

test("an app that is drawn anew doesn't greet again", async () => {
  startApp();
  await screen.findByText("screen");
  await act(async () => {});
  useWelcomeSheetStore.getState().close();
  screen.unmount();
  startApp();
  await screen.findByText("screen");
  await act(async () => {});
  expect(useWelcomeSheetStore.getState().visible).toBe(false);
});

test("an unreadable profile and cut leave the app usable and greet nobody", async () => {
  const log = jest.spyOn(console, "warn").mockImplementation(() => {});
  setLanguageCodes("pl");
  await db.exec("DROP TABLE profile; DROP TABLE deficit_phases");
  startApp();
  await screen.findByText("screen");
  await act(async () => {});
  expect(seenTexts[0]).toBe("Anuluj");
  expect(useWelcomeSheetStore.getState().visible).toBe(false);
  expect(log).toHaveBeenCalledWith("Reading the profile failed", expect.any(Error));
  log.mockRestore();
});

test("the gate waits for what the first screen and the start read from storage", async () => {
  let finishRestoring = () => {};
  const { restored } = useNotificationStore;
  useNotificationStore.restored = new Promise((resolve) => {
    finishRestoring = resolve;
  });
  useWhatsNewStore.setState({ lastSeenVersion: null });
  startApp();
  await act(() => new Promise((resolve) => setTimeout(resolve, 100)));
  expect(screen.queryByText("screen")).toBeNull();
  expect(useWhatsNewStore.getState().lastSeenVersion).toBeNull();
  finishRestoring();
  await screen.findByText("screen");
  useNotificationStore.restored = restored;
});

test("the first start of a new version tells what changed, and keeps the older notices", async () => {
  appInfo.nativeVersion = "1.44.0";
  const older = {
    id: "old",
    basket: "system",
    title: "",
    body: "",
    createdAt: 1,
    read: true,
  } as const;
  useNotificationStore.setState({ entries: [{ ...older, dedupeKey: "old" }] });
  useWhatsNewStore.setState({ lastSeenVersion: "1.43.0" });
  startApp();
  await screen.findByText("screen");
  await act(async () => {});
  const ids = useNotificationStore.getState().entries.map((entry) => entry.id);
  expect(ids).toEqual(["whats-new-1.44.0", "old"]);
});

test("Today follows the date when the app returns on a new day", async () => {
  jest.useFakeTimers({ now: new Date("2026-03-27T20:00") });
  const { setCurrentDate } = useUIStore.getState();
  startApp();
  await screen.findByText("screen");
  setCurrentDate("2026-03-27");
  const returnAt = (time: string) => {
    setAppState("background");
    jest.setSystemTime(new Date(time));
    act(() => setAppState("active"));
    return useUIStore.getState().currentDate;
  };
  expect(returnAt("2026-03-28T07:00")).toBe("2026-03-28");
  setCurrentDate("2026-03-20");
  expect(returnAt("2026-03-29T07:00")).toBe("2026-03-20");
  jest.useRealTimers();
});
