import { getAddEntryMenuItemKeys } from "./getAddEntryMenuItemKeys";

const everything = {
  hasWizardSnapshot: true,
  hasSourceDish: true,
  barcode: "5900617013026",
  locked: false,
  offRefreshBusy: false,
  hasDraft: true,
  pendingDraft: false,
};

test.each([
  ["all it has", {}, ["restore", "goToDish", "offRefresh", "discardDraft"]],
  ["no refresh of a known food", { locked: true }, ["restore", "goToDish", "discardDraft"]],
  ["no second refresh", { offRefreshBusy: true }, ["restore", "goToDish", "discardDraft"]],
  ["no refresh by a wrong code", { barcode: "123" }, ["restore", "goToDish", "discardDraft"]],
  ["no discarding beside the offer", { pendingDraft: true }, ["restore", "goToDish", "offRefresh"]],
])("the menu offers %s", (_, flags, keys) => {
  expect(getAddEntryMenuItemKeys({ ...everything, ...flags })).toEqual(keys);
});
