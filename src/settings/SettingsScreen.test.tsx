import { act, fireEvent, screen } from "@testing-library/react-native";
import { renderRouter } from "expo-router/testing-library";
import { getEventById } from "@/db/tables/events";
import { getProfile } from "@/db/tables/profile";
import { addSession } from "@/db/testing/addEvent";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { withDatabase } from "@/db/testing/withDatabase";
import { useProfileStore } from "@/diet/profile/useProfileStore";
import { changeLanguage, i18n } from "@/i18n/i18n";
import type { Database } from "@/platform/database/database.types";
import { IntervalsIcuError } from "@/training/intervals/api/IntervalsIcuError";
import { verifyCredentials } from "@/training/intervals/api/verifyCredentials";
import { todayISO } from "@/values/dates";
import { SettingsScreen } from "./SettingsScreen";

jest.mock("@/training/intervals/api/verifyCredentials");

let db: Database;
beforeEach(async () => {
  db = await openAppDatabase();
  useProfileStore.setState(useProfileStore.getInitialState());
});

async function open(tab: string) {
  renderRouter(
    { settings: SettingsScreen },
    { initialUrl: `/settings?tab=${tab}`, wrapper: withDatabase(db) },
  );
  await settle();
}

const settle = () => act(() => jest.advanceTimersByTimeAsync(500));
const press = async (name: string) => {
  fireEvent.press(screen.getByText(name));
  await settle();
};
const field = (label: string) => screen.getByLabelText(label).props;
const credentials = async () => {
  const profile = await getProfile(db);
  return [profile?.intervals_icu_api_key ?? null, profile?.intervals_icu_athlete_id ?? null];
};

test("intervals.icu is connected with a pair that it accepts, and keeps what was done before", async () => {
  const planned = { source: "intervals", date: todayISO() } as const;
  await addSession(db, "run", { manualDone: true }, planned);
  await open("integrations");
  fireEvent.changeText(screen.getByLabelText("API Key"), " key ");
  fireEvent.changeText(screen.getByLabelText("Athlete ID"), "  ");
  await press("Save & Connect");
  screen.getByText("Enter both an API key and athlete ID");
  expect(verifyCredentials).not.toHaveBeenCalled();

  fireEvent.changeText(screen.getByLabelText("Athlete ID"), "i1 ");
  jest.mocked(verifyCredentials).mockRejectedValueOnce(new IntervalsIcuError("refused: 401"));
  await press("Save & Connect");
  screen.getByText("refused: 401");
  expect(field("API Key").value).toBe(" key ");
  expect(await credentials()).toEqual([null, null]);

  fireEvent.press(screen.getByText("Save & Connect"));
  // The key is encrypted in real time, of which a busy machine takes more than the test's clock shows.
  await screen.findByText("Connected to intervals.icu", {}, { timeout: 60_000 });
  expect(await credentials()).toEqual(["key", "i1"]);
  expect(await getEventById(db, "run")).toMatchObject({ source: "manual" });
  expect(field("Athlete ID")).toMatchObject({ value: "i1", editable: false });

  // As a reset does it while the screen is open.
  const nothing = { intervals_icu_api_key: null, intervals_icu_athlete_id: null };
  await act(() => useProfileStore.getState().update(db, nothing));
  expect(field("API Key")).toMatchObject({ value: "", editable: true });
});

test("the app speaks the chosen language even when it can't be saved", async () => {
  jest.spyOn(console, "warn").mockImplementation();
  await open("unknown");
  await db.exec("ALTER TABLE profile RENAME TO away");
  await press("App language");
  await press("Polish");
  expect(i18n.language).toBe("pl");
  screen.getByText("Język aplikacji");
  await act(() => changeLanguage("en"));
});
