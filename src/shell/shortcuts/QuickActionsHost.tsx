import { type Href, router, useRootNavigationState } from "expo-router";
import type { ParseKeys } from "i18next";
import { useEffect } from "react";
import { useTranslation } from "react-i18next";
import { useDatabase } from "@/db/live/DatabaseProvider";
import { useAccountId } from "@/platform/accountId";
import { appState } from "@/platform/appState";
import type { Database } from "@/platform/database/database.types";
import { launcherShortcuts } from "@/platform/launcherShortcuts";
import type { LauncherShortcut } from "@/platform/launcherShortcuts.types";
import { logFailure } from "@/platform/logFailure";
import { useIntervalsConnection } from "@/training/intervals/useIntervalsConnection";
import { afterSaving } from "@/ui/forms/useStayWhileSaving";
import { pullFromIntervals } from "./pullFromIntervals";
import { syncUnseen } from "./syncUnseen";

interface QuickAction extends Pick<LauncherShortcut, "id" | "icon"> {
  titleKey: ParseKeys;
  /** The screen that it opens, or the job that it starts. */
  does: Href | ((db: Database) => Promise<void>);
  needs?: "account" | "intervals";
}

const QUICK_ACTIONS: readonly QuickAction[] = [
  { id: "add-food", titleKey: "today.addFood", icon: "qa_food", does: "/add-entry" },
  { id: "add-dish", titleKey: "today.addDish", icon: "qa_dish", does: "/add-dish" },
  { id: "log-dish", titleKey: "today.logDish", icon: "qa_dish", does: "/dishes" },
  { id: "add-weight", titleKey: "today.addWeight", icon: "qa_weight", does: "/add-weight" },
  {
    id: "sync-now",
    titleKey: "settings.syncNow",
    icon: "qa_activity",
    does: syncUnseen,
    needs: "account",
  },
  {
    id: "sync-intervals",
    titleKey: "quickActions.syncIntervals",
    icon: "qa_activity",
    does: pullFromIntervals,
    needs: "intervals",
  },
];

/**
 * Offers what one does most on a long press on the app's icon, and does what is chosen there. Belongs
 * beside the screens.
 */
export function QuickActionsHost() {
  const { t } = useTranslation();
  const db = useDatabase();
  const account = useAccountId() !== null;
  const intervals = useIntervalsConnection().connected;
  const isNavigationReady = Boolean(useRootNavigationState()?.key);

  useEffect(() => {
    const has = { account, intervals };
    const offered = QUICK_ACTIONS.filter(({ needs }) => !needs || has[needs]);
    return publish(offered.map(({ id, titleKey, icon }) => ({ id, title: t(titleKey), icon })));
  }, [t, account, intervals]);

  useEffect(() => {
    if (isNavigationReady) return launcherShortcuts.onPress((id) => start(id, db));
  }, [isNavigationReady, db]);
  return null;
}

/**
 * Fails while the app isn't in front, and is then repeated at the next return to it. Returns the
 * function that gives up on it.
 */
function publish(shortcuts: readonly LauncherShortcut[]): () => void {
  const attempt = () =>
    launcherShortcuts.publish(shortcuts).then(stop, logFailure("Publishing the shortcuts"));
  const stop = appState.onActivate(attempt);
  void attempt();
  return stop;
}

/** The launcher may still show what is not offered any more, or never was by this version. */
function start(id: string, db: Database) {
  const does = QUICK_ACTIONS.find((action) => action.id === id)?.does;
  if (!does) return;
  if (typeof does === "function") does(db).catch(logFailure(`The shortcut ${id}`));
  // A form that is saved would take the new screen for itself, and close it.
  else afterSaving(() => setTimeout(() => router.navigate(does)));
}
