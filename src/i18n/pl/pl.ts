/*
 * Gathers the Polish texts, kept in one module per screen or feature, into a single root object.
 * Each module exports a plain constant, and the root object turns those constants into the first
 * segment of a translation key, so the `sortName` text in the food library is reached as
 * `foodLibrary.filter.sortName`. The imports run alphabetically and have no effect on lookup. A
 * new section needs both an import here and an entry in the object below; with the import alone
 * its texts stay unreachable through `pl`.
 */
import { about } from "./about";
import { account } from "./account";
import { activity } from "./activity";
import { activityDetail } from "./activityDetail";
import { addActivity } from "./addActivity";
import { addDish } from "./addDish";
import { addEntry } from "./addEntry";
import { addWeight } from "./addWeight";
import { aiBusy } from "./aiBusy";
import { aiEstimate } from "./aiEstimate";
import { aiProviderSheet } from "./aiProviderSheet";
import { auth } from "./auth";
import { autoMeal } from "./autoMeal";
import { buffer } from "./buffer";
import { calendar } from "./calendar";
import { common } from "./common";
import { completeToday } from "./completeToday";
import { cutPhase } from "./cutPhase";
import { dailyTarget } from "./dailyTarget";
import { dayChipPicker } from "./dayChipPicker";
import { deficit } from "./deficit";
import { deficitHistory } from "./deficitHistory";
import { dietAnalysis } from "./dietAnalysis";
import { dishes } from "./dishes";
import { drafts } from "./drafts";
import { entryDetail } from "./entryDetail";
import { events } from "./events";
import { foodLibrary } from "./foodLibrary";
import { foodLookup } from "./foodLookup";
import { foodSuggestions } from "./foodSuggestions";
import { fuel } from "./fuel";
import { history } from "./history";
import { importSection } from "./import";
import { intervalsSync } from "./intervalsSync";
import { libraryLabel } from "./libraryLabel";
import { listFilter } from "./listFilter";
import { logDish } from "./logDish";
import { macroBar } from "./macroBar";
import { mealTags } from "./mealTags";
import { modeInfo } from "./modeInfo";
import { note } from "./note";
import { notificationCenter } from "./notificationCenter";
import { notifications } from "./notifications";
import { pasteEstimate } from "./pasteEstimate";
import { playUpdate } from "./playUpdate";
import { preEventMode } from "./preEventMode";
import { profile } from "./profile";
import { pullRefresh } from "./pullRefresh";
import { quickActions } from "./quickActions";
import { raceMode } from "./raceMode";
import { recoveryMode } from "./recoveryMode";
import { settings } from "./settings";
import { shareLink } from "./shareLink";
import { simulation } from "./simulation";
import { statistics } from "./statistics";
import { stats } from "./stats";
import { syncNeeded } from "./syncNeeded";
import { tabs } from "./tabs";
import { today } from "./today";
import { trainingAnalysis } from "./trainingAnalysis";
import { trainingLoad } from "./trainingLoad";
import { trainings } from "./trainings";
import { welcome } from "./welcome";
import { whatsNew } from "./whatsNew";

/**
 * Shorthand properties make each binding name double as its key, so renaming an export here also
 * renames every lookup path beneath it. The exception is `import`, written out in full because the
 * word is allowed as a property name but not as a binding. Order carries no meaning, since texts
 * are found by name. The object holds references to the section constants, not copies. Without `as
 * const` the texts have type `string`, so `typeof pl` describes the shape of the keys and not the
 * Polish wording.
 */
export const pl = {
  drafts,
  macroBar,
  welcome,
  common,
  pullRefresh,
  tabs,
  stats,
  dayChipPicker,
  calendar,
  quickActions,
  today,
  completeToday,
  intervalsSync,
  about,
  history,
  foodLibrary,
  statistics,
  mealTags,
  dishes,
  listFilter,
  profile,
  account,
  playUpdate,
  syncNeeded,
  settings,
  notifications,
  addEntry,
  addWeight,
  addDish,
  foodSuggestions,
  foodLookup,
  entryDetail,
  trainings,
  trainingAnalysis,
  activityDetail,
  logDish,
  import: importSection,
  aiEstimate,
  shareLink,
  libraryLabel,
  pasteEstimate,
  dailyTarget,
  activity,
  trainingLoad,
  deficit,
  buffer,
  autoMeal,
  raceMode,
  recoveryMode,
  modeInfo,
  preEventMode,
  deficitHistory,
  cutPhase,
  aiBusy,
  events,
  simulation,
  whatsNew,
  note,
  auth,
  aiProviderSheet,
  notificationCenter,
  fuel,
  addActivity,
  dietAnalysis,
};
