import { act, fireEvent, screen } from "@testing-library/react-native";
import { router } from "expo-router";
import { DeviceEventEmitter } from "react-native";
import "@/i18n/i18n";
import { listPlans } from "@/db/tables/trainingPlans";
import { addEvent } from "@/db/testing/addEvent";
import { openAppDatabase } from "@/db/testing/openAppDatabase";
import { files } from "@/platform/files/files";
import { setPickedDocuments } from "@/platform/pickDocuments.memory";
import { openScreens } from "@/shell/testing/openScreens";
import { shiftDay, todayISO } from "@/values/dates";
import { deleteFilesOfUnfinishedPlans } from "../attachments/unfinishedPlans";
import { addPlan } from "../testing/planRun";
import { TrainingPlanNewScreen } from "./TrainingPlanNewScreen";

const settle = (ms = 400) => act(() => jest.advanceTimersByTimeAsync(ms));

async function press(name: string | RegExp) {
  fireEvent.press(screen.getByRole("button", { name }));
  await settle();
}

async function openWizard(racesInDays: readonly number[] = []) {
  const db = await openAppDatabase();
  for (const days of racesInDays) {
    await addEvent(db, { id: `${days}`, name: `In ${days}`, date: shiftDay(todayISO(), days) });
  }
  const screens = { "training-plan": () => null, "training-plan-new": TrainingPlanNewScreen };
  const app = await openScreens(db, screens, ["/training-plan-new"]);
  await settle();
  return { db, app };
}

/** Answers everything and attaches a file, up to the button that creates the plan. */
async function fillIn() {
  fireEvent.changeText(screen.getByLabelText("What are you training for?"), "10 km");
  for (let step = 0; step < 3; step++) await press("Next");
  await files.writeText("cache", "picked", "Monday off");
  const uri = files.uri("cache", "picked");
  setPickedDocuments([{ uri, name: "notes.txt", mimeType: null, sizeBytes: null }]);
  await press("Add file");
  await press("Next");
}

const hasFiles = () => files.exists("documents", "training-plans");

afterEach(async () => {
  await files.remove("documents", "training-plans");
  await files.remove("documents", "unfinished-plans");
});

test("the wizard offers the first race that leaves enough time, and names those before it", async () => {
  const { app } = await openWizard([3, 20, 40]);
  const chosen = () => screen.getByRole("button", { selected: true, name: /In \d+ ·/ });
  expect(chosen()).toHaveTextContent(/In 20/);
  await press(/In 3 ·/);
  screen.getByText(/less than a week away/);
  expect(screen.getByRole("button", { name: "Next" })).toBeDisabled();
  await press(/In 40 ·/);
  screen.getByText("2 other events on the way to your chosen event will be treated as B events:");
  await press(/Summary/);
  screen.getByText(/^In 3 · .* In 20 · /);
  expect(app.getPathname()).toBe("/training-plan-new");
});

test("the phone's back action costs no answers", async () => {
  const { app } = await openWizard();
  const goBack = async () => {
    act(() => DeviceEventEmitter.emit("hardwareBackPress"));
    await settle();
  };
  await fillIn();
  for (let step = 0; step < 4; step++) await goBack();
  expect(screen.getByLabelText("What are you training for?")).toHaveProp("value", "10 km");
  await goBack();
  expect(app.getPathname()).toBe("/");
});

test("two quick presses create one plan, which keeps its files", async () => {
  const { db, app } = await openWizard();
  await fillIn();
  fireEvent.press(screen.getByRole("button", { name: "Create plan" }));
  await press("Create plan");
  const plans = await listPlans(db);
  expect(plans).toMatchObject([{ target_text: "10 km", status: "active" }]);
  expect(app.getPathnameWithParams()).toBe(`/training-plan?planId=${plans[0]?.id}`);
  expect(await hasFiles()).toBe(true);
});

test("who leaves the wizard leaves no files behind", async () => {
  await openWizard();
  await fillIn();
  expect(await hasFiles()).toBe(true);
  act(() => router.back());
  await settle();
  expect(await hasFiles()).toBe(false);
});

test.each([
  ["go with a plan that was never stored", false],
  ["stay with one that was", true],
])("after the system has closed the app, files %s", async (_case, isStored) => {
  const { db } = await openWizard();
  await fillIn();
  await deleteFilesOfUnfinishedPlans(db);
  expect(await hasFiles()).toBe(true);

  const [{ name: id } = { name: "" }] = await files.list("documents", "unfinished-plans");
  await files.writeText("documents", `unfinished-plans/${id}`, "an earlier run");
  if (isStored) await act(() => addPlan(db, { id }));
  await deleteFilesOfUnfinishedPlans(db);
  expect(await hasFiles()).toBe(isStored);
  expect(await files.list("documents", "unfinished-plans")).toEqual([]);
});

test.each([
  ["stay with a plan that is created", false],
  ["go with a plan that can't be created", true],
])("after the wizard was left, files %s", async (_case, hasOther) => {
  const { db } = await openWizard();
  await fillIn();
  if (hasOther) await act(() => addPlan(db));
  let release = () => {};
  const busy = db.transaction(() => new Promise<void>((resolve) => (release = resolve)));
  await press("Create plan");
  act(() => router.back());
  await settle();
  expect(await hasFiles()).toBe(true);
  release();
  await busy;
  await settle();
  expect(await listPlans(db)).toHaveLength(1);
  expect(await hasFiles()).toBe(!hasOther);
});
