import { useEffect } from "react";
import { i18n } from "@/i18n/i18n";
import { appState } from "@/platform/appState";
import { logFailure } from "@/platform/logFailure";
import { playUpdate } from "@/platform/playUpdate";
import type { PlayUpdate } from "@/platform/playUpdate.types";
import { confirm, useConfirmStore } from "@/ui/overlays/confirm";
import { showToast } from "@/ui/overlays/ToastHost";
import { isRecent } from "@/values/dates";
import { usePlayUpdateStore } from "./usePlayUpdateStore";

/** The least time between two updates that the app starts by itself. */
const PLAY_UPDATE_START_GAP_MS = 6 * 60 * 60 * 1000;
/** How long the app doesn't ask again for a restart that was put off. */
const PLAY_UPDATE_RESTART_SNOOZE_MS = 6 * 60 * 60 * 1000;

/** Null when the user is being asked something instead, or nothing was due. */
type Outcome = "upToDate" | "downloading" | "checkFailed" | null;

let runningCheck: Promise<Outcome> | null = null;
let isPrompting = false;

/** Once ready, looks for an update now and on each return to the app. */
export function usePlayInAppUpdate(ready: boolean, service = playUpdate): void {
  useEffect(() => {
    if (!ready || !service) return;
    const checkByItself = () => {
      if (!runningCheck) void startCheck(false, service);
    };
    const stops = [listenToDownloads(service), appState.onActivate(checkByItself)];
    checkByItself();
    return () => {
      for (const stop of stops) stop();
    };
  }, [ready, service]);
}

/** Looks for an update because the user asks, and says what came out. */
export async function checkForUpdateNow(service = playUpdate): Promise<void> {
  while (runningCheck) await runningCheck;
  const outcome = await startCheck(true, service);
  if (outcome) showToast(i18n.t(`playUpdate.${outcome}`));
}

function startCheck(isAsked: boolean, service: PlayUpdate | null): Promise<Outcome> {
  runningCheck = runCheck(isAsked, service)
    .catch((error): Outcome => {
      logFailure("The check for an update")(error);
      return "checkFailed";
    })
    .finally(() => {
      runningCheck = null;
    });
  return runningCheck;
}

async function runCheck(isAsked: boolean, service: PlayUpdate | null): Promise<Outcome> {
  if (!service) return "upToDate";
  await usePlayUpdateStore.restored;
  const { downloaded, downloading, available, flexibleAllowed } = await service.checkForUpdate();
  if (downloaded) {
    await promptRestart(isAsked, service);
    return null;
  }
  if (downloading) return "downloading";
  if (!available) return "upToDate";
  if (!flexibleAllowed) return "checkFailed";

  const { lastStartAt, setLastStartAt } = usePlayUpdateStore.getState();
  if (!isAsked && isRecent(lastStartAt, PLAY_UPDATE_START_GAP_MS)) return null;
  if (!(await service.startFlexibleUpdate())) return "checkFailed";
  setLastStartAt(Date.now());
  return null;
}

function listenToDownloads(service: PlayUpdate): () => void {
  try {
    return service.onStatus((status) => {
      if (status === "downloaded") void promptRestart(true, service);
      if (status === "canceled") usePlayUpdateStore.getState().setLastStartAt(Date.now());
    });
  } catch (error) {
    logFailure("Listening to downloads")(error);
    return () => {};
  }
}

/** Offers to restart into the downloaded version, but never in place of another question. */
async function promptRestart(isAsked: boolean, service: PlayUpdate): Promise<void> {
  await usePlayUpdateStore.restored;
  const { restartSnoozeUntil, setRestartSnoozeUntil } = usePlayUpdateStore.getState();
  if (!isAsked && restartSnoozeUntil !== null && Date.now() < restartSnoozeUntil) return;
  if (isPrompting || useConfirmStore.getState().current) return;

  isPrompting = true;
  try {
    const isConfirmed = await confirm({
      title: i18n.t("playUpdate.readyTitle"),
      message: i18n.t("playUpdate.readyMessage"),
      confirmLabel: i18n.t("playUpdate.restart"),
      cancelLabel: i18n.t("playUpdate.later"),
      destructive: false,
    });
    if (isConfirmed) await service.completeUpdate();
    else setRestartSnoozeUntil(Date.now() + PLAY_UPDATE_RESTART_SNOOZE_MS);
  } catch (error) {
    // The update stays downloaded and is offered again.
    logFailure("The restart into an update")(error);
  } finally {
    isPrompting = false;
  }
}
